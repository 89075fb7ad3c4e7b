import { Map, OrderedSet } from 'immutable';
import { itemIdsOf } from '../../base/edgeState';
import { stateKeys } from '../../base/stateKeys';
import type { Id, NormalisedPayload, PersistentMap, RootState } from '../../base/types';

/** An entry with all that was written along with it, as state holds it: what is sent when it is sent again. */
export function getEntryPayload(state: RootState, parentId: Id, entryId: Id): NormalisedPayload {
  const idsAt = (stateKey: string) => itemIdsOf((state.getIn([stateKey, entryId]) ?? Map()) as PersistentMap);
  const listed = (stateKey: string) => ({ [stateKey]: Map({ [entryId]: Map({ itemIds: idsAt(stateKey) }) }) });
  const fileIds = idsAt(stateKeys.HasAttachment);
  const record = (state.getIn([stateKeys.Entry, entryId]) ?? Map()) as PersistentMap;
  return {
    [stateKeys.HasEntry]: Map({ [parentId]: Map({ itemIds: OrderedSet([entryId]) }) }),
    [stateKeys.Entry]: Map({ [entryId]: record.delete('fetchStatus') }),
    [stateKeys.Attachment]: (state.get(stateKeys.Attachment) as PersistentMap).filter((_, id) => fileIds.has(id)),
    [stateKeys.HasUnapprovalStatus]: Map(),
    ...listed(stateKeys.HasAttachment),
    ...listed(stateKeys.Tagged),
    ...listed(stateKeys.HasTag),
  };
}
