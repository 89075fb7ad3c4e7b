import { isCollection } from 'immutable';
import { listSliceSelectors } from '../../base/edgeState';
import { memoizeLast } from '../../base/memoizeLast';
import { objectSelectors } from '../../base/objectState';
import { bindSelectors } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, PersistentMap, RootState } from '../../base/types';

const lists = bindSelectors(listSliceSelectors, [stateKeys.notifyIds]);

export const hasNotifySelector = {
  ...lists,
  getCountNtfc: (state: RootState, key: string) => lists.getItemIds(state, key).size,
};

const records = bindSelectors(objectSelectors, [stateKeys.notifys]);

const byGroup = memoizeLast((all: PersistentMap) =>
  all
    .keySeq()
    .toList()
    .filter((id) => firstOfRouter(all, id) !== undefined)
    .groupBy((id) => firstOfRouter(all, id)!),
);

function firstOfRouter(all: PersistentMap, id: Id) {
  const router = all.getIn([id, 'data', 'router']);
  return isCollection(router) ? (router.first() as Id | undefined) : undefined;
}

export const notifySelector = {
  ...records,
  getNotifyGroupID: (state: RootState) => byGroup(records.getAll(state)).keySeq().toOrderedSet(),
  getNotifyByGroupID: (state: RootState) => byGroup(records.getAll(state)),
};

const counters = bindSelectors(listSliceSelectors, [stateKeys.userNotifyTypes]);

/** How many notifications of a kind came since the user last looked. */
export const getNewCount = (state: RootState, userId: Id, ntfcType: string) =>
  Number(counters.getItemField(state, userId, ntfcType, 'newCount') ?? 0);
