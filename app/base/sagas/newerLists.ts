import { isMap, Map } from 'immutable';
import type { SagaIterator } from 'redux-saga';
import { select } from 'redux-saga/effects';
import { GET_LIST_TYPE } from '../constants';
import { isTemporaryId, itemIdsOf } from '../edgeState';
import { stateKeys } from '../stateKeys';
import type { Id, NormalisedPayload, PersistentMap, RootState, StoreAction } from '../types';

/** Come along with what people comment and react to, and change with each of their taps. */
const COUNTED = [stateKeys.HasComment, stateKeys.ReactionAll, stateKeys.ReactionTypes];
/** Begin with what the user has just written. */
const WRITTEN: string[] = [stateKeys.HasComment, stateKeys.HasEntry];

/** What state held when something was asked for. */
const askedWith = new WeakMap<StoreAction, RootState>();

export function* noteAsked(intent: StoreAction): SagaIterator {
  askedWith.set(intent, yield select());
}

/** An answer knows nothing of what has happened since it was asked for. This keeps it from taking that back. */
export function* withNewerLists(payload: NormalisedPayload, intent: StoreAction): SagaIterator<NormalisedPayload> {
  const { searchKey, parentId, mainStateKey = '', getType } = intent.condition;
  const before = askedWith.get(intent) ?? (Map() as RootState);
  const now: RootState = yield select();
  const revise = (key: string, change: (lists: PersistentMap) => PersistentMap) =>
    isMap(payload[key]) ? { [key]: change(payload[key] as PersistentMap) } : {};

  const isOlder = (key: string, id: Id) => before.hasIn([key, id]) && before.getIn([key, id]) !== now.getIn([key, id]);
  const current = COUNTED.map((key) => revise(key, (lists) => lists.filter((_, id) => id === parentId || !isOlder(key, id))));
  const isFirstPage = WRITTEN.includes(mainStateKey) && getType === GET_LIST_TYPE.FIRST;
  if (!isFirstPage) return Object.assign({}, payload, ...current);

  const listIn = (state: RootState) => itemIdsOf(state.getIn([mainStateKey, searchKey || parentId], Map()) as PersistentMap);
  const held = listIn(before);
  const joined = listIn(now).takeUntil((id) => held.has(id)).filter((id) => !isTemporaryId(id));
  const main = revise(mainStateKey, (lists) => (lists.has(parentId!) ? lists.update(parentId!, (list) => addFirst(joined, list as PersistentMap)) : lists));
  return Object.assign({}, payload, ...current, main);
}

function addFirst(ids: ReturnType<typeof itemIdsOf>, list: PersistentMap): PersistentMap {
  const listed = itemIdsOf(list);
  const missing = ids.subtract(listed);
  if (missing.isEmpty()) return list;
  const joined = list.set('itemIds', missing.union(listed));
  return joined.has('total') ? joined.set('total', Number(joined.get('total')) + missing.size) : joined;
}
