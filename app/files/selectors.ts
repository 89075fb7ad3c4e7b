import { is, isMap, OrderedMap } from 'immutable';
import { listSliceSelectors } from '../base/edgeState';
import { objectSelectors } from '../base/objectState';
import { bindSelectors } from '../base/reducer';
import { stateKeys } from '../base/stateKeys';
import type { Id, PersistentMap, RootState } from '../base/types';
import { isMedium } from './media';

const records = bindSelectors(objectSelectors, [stateKeys.Attachment]);
const lists = bindSelectors(listSliceSelectors, [stateKeys.HasAttachment]);

export const attachmentSelector = records;
export const hasAttachmentSelector = {
  ...lists,
  getCount: (state: RootState, parentId: Id) => lists.getInfo(state, parentId, 'count') as number | undefined,
};

/** In the order that their sender gave them. The map stays the same until one of them changes, for one parent at a time. */
function selectFiles(isWanted: (file: { mime: string }) => boolean = () => true) {
  let found = OrderedMap<Id, PersistentMap>();
  return (state: RootState, parentId: Id) => {
    const next = OrderedMap(lists.getItemIds(state, parentId).toArray().map((id) => [id, records.get(state, id)]))
      .filter((file): file is PersistentMap => isMap(file) && isWanted({ mime: String(file.getIn(['data', 'mime'])) }));
    if (!is(next, found)) found = next;
    return found;
  };
}

/** For whoever is shown beside others of its kind. */
export const makeGetAttachmentByParentId = () => selectFiles();
export const getAttachmentByParentId = makeGetAttachmentByParentId();
export const getAllMedia = selectFiles(isMedium);
export const getAllAttach = selectFiles((file) => !isMedium(file));
export const getFirstAttachment = (state: RootState, parentId: Id) => getAttachmentByParentId(state, parentId).first();
