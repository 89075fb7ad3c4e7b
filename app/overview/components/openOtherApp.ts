import { showAlert } from '../../platform/layers/alert';
import { openAddress } from '../../platform/links/openAddress';

/** Opens another app. Where it isn't installed, its store page is offered, if there is one. */
export function openOtherApp({ address, store }: { address: string; store?: string | undefined }, name: string) {
  openAddress(address).catch(() =>
    showAlert('Thông báo', `Vui lòng cài app ${name} để sử dụng tính năng này`, store
      ? [{ text: 'Bỏ qua', style: 'cancel' }, { text: 'Cài đặt', onPress: () => void openAddress(store).catch(() => undefined) }]
      : [{ text: 'OK' }]));
}
