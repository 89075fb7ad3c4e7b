import { showAlert } from '../../../platform/alert';
import { isAndroid } from '../../../platform/app';
import { openAddress } from '../../../platform/openAddress';

/** Hands a number to the phone's dialler. */
export const dial = (number: string): void =>
  void openAddress(`${isAndroid ? 'tel' : 'telprompt'}:${number}`).catch(() => showAlert('Phone number is not available'));
