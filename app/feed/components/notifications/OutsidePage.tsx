import { useSelector } from 'react-redux';
import { BackHeader, PageView } from '../../../base/components';
import { ScreenFrame } from '../../../base/components/screens/barRoom';
import { hostOf } from '../../../base/links';
import { useTheme } from '../../../contants/styles';
import { getHeadingColor } from '../../../session/selectors';
import type { ScreenProps } from '../../../shell/navigation/types';

/** A page that a notice or a text leads to. Anybody can write such a link, so that it learns nothing of the user. */
export function OutsidePage({ navigation, route }: ScreenProps<'PageKuv'>) {
  const { url } = route.params;
  const { backGroundTab } = useTheme();
  const color = useSelector(getHeadingColor);
  return (
    <ScreenFrame style={{ flex: 1, backgroundColor: backGroundTab }}>
      <BackHeader navigationApp={navigation} text={hostOf(url)} colorText={color} />
      <PageView uri={url} title="Trang web" />
    </ScreenFrame>
  );
}
