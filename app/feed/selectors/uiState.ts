import { stateKeys } from '../../base/stateKeys';
import type { Id, PersistentMap, RootState } from '../../base/types';

const read =
  <Value>(...path: string[]) =>
  (state: RootState) =>
    state.getIn([stateKeys.homeUiState, ...path]) as Value | undefined;

const getAllEntry = read<PersistentMap>('entryTyping');
const getRecentParent = read<Id>('lastGroupVisited');
const getNavigationSelected = read<Id>('navigationId');
const ofTyping = (field: string) => (state: RootState, key: string) => getAllEntry(state)?.getIn([key, 'data', field]);
/** Of a text that is meant for several groups. */
const sharedKey = (state: RootState) => getAllEntry(state)?.keySeq().find((key) => key.includes(','));

/** What somebody is doing with which entry, and what they were writing to which group. */
export const uiStateSelector = {
  getNavigationSelected,
  getNavigationSelectedArr: (state: RootState) => [getNavigationSelected(state)],
  getParentIdEdit: read<Id>('parentIdEdit'),
  getEntryIdEdit: read<Id>('entryIdEdit'),
  getParentIdPin: read<Id>('parentIdPin'),
  getEntryIdPin: read<Id>('entryIdPin'),
  getShowSaved: read<PersistentMap>('saved'),
  getRecentParent,
  getAllEntry,
  getAttachments: ofTyping('attachments'),
  getAttachmentIds: ofTyping('attachmentIds'),
  getGroupIn: (state: RootState) => sharedKey(state) ?? getRecentParent(state),
  getGroups: (state: RootState) => getAllEntry(state)?.keySeq() ?? null,
  getEntryTyping: (state: RootState, groupId: Id) => {
    const texts = getAllEntry(state);
    const shared = sharedKey(state);
    const isMeant = shared?.split(',').includes(groupId);
    return (texts?.get(groupId) ?? (isMeant ? texts?.get(shared!) : null)) as PersistentMap | null;
  },
};
