import { List, Map, type OrderedSet } from 'immutable';
import { memoizeLast } from '../../base/memoizeLast';
import { objectSelectors } from '../../base/objectState';
import { toPersistent } from '../../base/persistent';
import { bindSelectors } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, Persistent, PersistentMap, RootState } from '../../base/types';
import { decodeRecord, tagIdsSelector } from '../../organisation/selectors';

export { tagIdsSelector };

export type Tag = Persistent<{ id: Id; name: string; info: string; parentId: Id; objectType: number }>;

const ALL_TAGS = Map({ data: Map({ id: '-1', name: 'Tất cả' }) }) as PersistentMap;

const tags = bindSelectors(objectSelectors, [stateKeys.Tag]);
const infoOf = (state: RootState, tagId: Id | undefined) =>
  tagId === undefined ? undefined : decodeRecord(tags.getField(state, tagId, 'info'));

const dataOf = memoizeLast((records: PersistentMap | undefined, ids: OrderedSet<Id>) =>
  List(ids).map((id) => records?.getIn([id, 'data']) as Tag | undefined).filter((tag) => tag !== undefined),
);

export const tagSelector = {
  ...tags,
  /** The group's tags, in its order. */
  getTags: (state: RootState, groupId: Id) => dataOf(state.get(stateKeys.Tag), tagIdsSelector.getItemIds(state, groupId)),
  /** Their records, and one more that stands for all of them. */
  _getTags: (state: RootState, groupId: Id) =>
    List(tagIdsSelector.getItemIds(state, groupId)).map((id) => tags.get(state, id)).filter((tag) => tag !== undefined).push(ALL_TAGS),
  /** What the group's tags are. */
  getTagTitle: (state: RootState, groupId: Id) => {
    const info = infoOf(state, tagIdsSelector.getItemIds(state, groupId).first());
    return info ? (info.typeName as string | undefined) : 'Lĩnh vực';
  },
  getAttachment: (state: RootState, tagId: Id) => {
    const files = infoOf(state, tagId)?.attachments;
    return (files ? toPersistent(files, [], true) : Map()) as PersistentMap;
  },
};
