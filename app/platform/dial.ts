import { isIOS } from './app';
import { openAddress } from './openAddress';

/** Shows the number in the phone's dialler. Rejects where nothing can call it. */
export async function dial(number: string): Promise<void> {
  if (!number) throw new Error('No number to call');
  await openAddress(`${isIOS ? 'telprompt' : 'tel'}:${number}`);
}
