import { copyText } from '../platform/clipboard';
import { showToast } from '../platform/layers/toast';

/** Puts a text on the clipboard, and says how that went. */
export const copyAndTell = (text: string) => copyText(text).then(() => showToast('Đã sao chép'), () => showToast('Không sao chép được'));
