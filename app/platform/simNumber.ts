import { log } from './log';
import { requestPermission } from './permissions';

/** The number of the phone itself; nothing where it doesn't know it, or its user keeps it to themselves. */
export async function simNumber(): Promise<string | undefined> {
  try {
    if (!(await requestPermission('phoneNumber'))) return undefined;
    // Looked up late: an older host app may lack it.
    const { getPhoneNumber } = await import('react-native-device-info');
    const number = await getPhoneNumber();
    return number && number !== 'unknown' ? number : undefined;
  } catch (error) {
    log.warn('The phone’s number could not be read', { error });
    return undefined;
  }
}
