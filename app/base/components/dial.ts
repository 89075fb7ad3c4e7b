import { isIOS } from '../../platform/app';
import { showAlert } from '../../platform/layers/alert';
import { openAddress } from '../../platform/links/openAddress';

/** Shows the number in the phone's dialler, or says that there is none to call or nothing to call with. */
export function dial(number: string, refusal = 'Phone number is not available'): void {
  const refuse = () => showAlert(refusal);
  if (number) openAddress(`${isIOS ? 'telprompt' : 'tel'}:${number}`).catch(refuse);
  else refuse();
}
