import { useNavigation } from '@react-navigation/native';
import { useSelector } from 'react-redux';
import { showAlert } from '../../platform/alert';
import { getMeId } from '../../session/selectors';
import { meId as anonymousId } from '../../settings/editions';
import type { AppNavigation } from '../../shell/navigation/types';

/** For what only a person can do: the anonymous citizen is asked to sign in instead. */
export function useSignInFirst(): (act: () => void) => void {
  const navigation = useNavigation<AppNavigation>();
  const meId = useSelector(getMeId);
  if (meId && meId !== anonymousId) return (act) => act();
  return () =>
    showAlert('Thông báo', 'Bạn cần đăng nhập để sử dụng chức năng này', [
      { text: 'Bỏ qua', style: 'cancel' },
      { text: 'Đăng nhập', onPress: () => navigation.navigate('Auth', { header: true }) },
    ]);
}
