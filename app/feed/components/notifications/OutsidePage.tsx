import { useEffect } from 'react';
import { openAddress } from '../../../platform/openAddress';
import { showToast } from '../../../platform/toast';

interface Props {
  navigation: { goBack: () => void };
  route: { params?: { url?: string } };
}

/** Opens a page as a link in a message does, over the screen that named it. */
export function OutsidePage({ navigation, route }: Props) {
  const { url = '' } = route.params ?? {};
  useEffect(() => {
    if (/^https?:\/\//i.test(url)) openAddress(url).catch(() => showToast('Không mở được trang này'));
    navigation.goBack();
  }, [navigation, url]);
  return null;
}
