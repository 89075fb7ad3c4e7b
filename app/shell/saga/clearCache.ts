import type { SagaIterator } from 'redux-saga';
import { call, delay, put } from 'redux-saga/effects';
import { GET_LIST_TYPE } from '../../base/constants';
import { listSliceSelectors } from '../../base/edgeState';
import { startWatchers, watchInTurn } from '../../base/keepAlive';
import { read } from '../../base/read';
import { bindSelectors } from '../../base/reducer';
import type { Id, RootState, StoreAction } from '../../base/types';
import { NUMBER_ITEM, NUMBER_PAGE, entryUiAction, getSearchKey1, ntfcTypeId } from '../../feed/actions';
import { LIFECYCLE, type ChangeTab } from '../../session/actions';
import { getCompanyId, getMeId } from '../../session/selectors';
import { appHomeId } from '../../settings/editions';

interface ListPlace {
  stateKey: string;
  parentId: Id;
  /** A slice that describes the same ids. */
  specialParentId?: Record<string, string>;
}

const trim = (place: ListPlace, minItem: number) => ({ type: 'CLEAR_DATA_GENERAL_REDUCER', payload: { ...place, minItem } });

/** The list that a tab shows. */
function placeOf({ tab, groupId = '' }: ChangeTab, state: RootState): ListPlace | undefined {
  const meId = getMeId(state);
  const feed = `${meId}_${getCompanyId(state)}`;
  return {
    homeApp: { stateKey: 'HasHomeEntries', parentId: appHomeId },
    newfeed: { stateKey: 'InFeed', parentId: feed, specialParentId: { HasPermissions: `${feed}_feed` } },
    notify: { stateKey: 'HasNotify', parentId: getSearchKey1(meId, ntfcTypeId) },
    group: { stateKey: 'HasEntry', parentId: groupId },
    messenger: { stateKey: 'userThreadIds', parentId: meId },
    groupMessenger: { stateKey: 'HasComment', parentId: groupId },
  }[tab];
}

/** Cuts a list that was scrolled far back to its start when its screen loses focus. */
const watchTabs = watchInTurn(LIFECYCLE.CHANGE_TAB, function* trimTab({ payload }: StoreAction<ChangeTab>): SagaIterator {
  const { tab, count = 0 } = payload;
  const place = yield* read((state: RootState) => placeOf(payload, state));
  if (!place) return;
  if (tab === 'groupMessenger') {
    yield put(trim(place, 0));
    return;
  }
  const lists = bindSelectors(listSliceSelectors, [place.stateKey]);
  const ids = yield* read(lists.getItemIds, place.parentId);
  if (ids.size <= NUMBER_PAGE * NUMBER_ITEM) return;
  if (tab === 'group') yield call(reloadGroup, place);
  else yield put(trim(place, count));
});

/** A group is left empty only until its first page is there again. */
function* reloadGroup(entries: ListPlace): SagaIterator {
  const { parentId } = entries;
  yield put(trim(entries, 0));
  yield put(trim({ stateKey: 'HasPermissions', parentId }, 0));
  yield delay(1000);
  yield put(entryUiAction.getList(parentId, GET_LIST_TYPE.FIRST, undefined, parentId, { tagIds: '', limit: NUMBER_ITEM }));
}

export const clearCacheSaga = startWatchers(watchTabs);
