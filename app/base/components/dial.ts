import { showAlert } from '../../platform/alert';
import { isIOS } from '../../platform/app';
import { openAddress } from '../../platform/openAddress';

/** Shows the number in the phone's dialler, or says that there is none to call or nothing to call with. */
export function dial(number: string, refusal = 'Phone number is not available'): void {
  const refuse = () => showAlert(refusal);
  if (number) openAddress(`${isIOS ? 'telprompt' : 'tel'}:${number}`).catch(refuse);
  else refuse();
}
