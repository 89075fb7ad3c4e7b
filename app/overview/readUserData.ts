import { readSender } from '../base/storage';
import type { RootState } from '../base/types';
import { getMeId } from '../session/selectors';
import type { UserData } from './convertURI';
import { appLinkSelectors } from './selectors';

/** What an address is filled with. Another window may have renewed the token, which only the storage knows. */
export async function readUserData(state: RootState): Promise<UserData> {
  const { token } = await readSender();
  return { ...appLinkSelectors.getData(state, getMeId(state)), tokenTolm: token };
}
