import type { PersistentMap, RootState } from '../../base/types';

export const getConfigProfile = (state: RootState) => state.get('configProfile') as PersistentMap;

const getSetting =
  <Value>(key: string, byDefault: Value) =>
  (state: RootState) =>
    (getConfigProfile(state)?.get(key) ?? byDefault) as Value;

type NameField = 'fullName' | 'account';

/** How the sender is named before a copied text. */
export const getContentCopyMessage = getSetting<NameField>('mdq_messenger_infoUserCopy', 'fullName');
/** How senders are named in a conversation. */
export const getUserNameConfig = getSetting<NameField>('mdq_userName_config', 'account');
export const getResizeImage = getSetting('mdq_resizeImage', true);
