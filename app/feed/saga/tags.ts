import { OrderedSet } from 'immutable';
import type { SagaIterator } from 'redux-saga';
import { call, put, select } from 'redux-saga/effects';
import { EDGE_API } from '../../base/actions';
import { tell } from '../../base/fetchEntity';
import { startWatchers, watchEach } from '../../base/keepAlive';
import { resultOf } from '../../base/resultOf';
import { OBJECT_GET_LIST, OBJECT_POST } from '../../base/sagas';
import { stateKeys } from '../../base/stateKeys';
import type { DecodedAnswer, Id, NormalisedPayload, PersistentMap, PostResult, ResultAction, RootState, StoreAction } from '../../base/types';
import { groupUiAction } from '../../organisation/actions';
import { decodeRecord, groupSelectors } from '../../organisation/selectors';
import { HAS_TAG_UI, TAG, TAG_UI, buildNewTagPayload, buildTagPayload, entryTagAction, hasTagUi, tagUi, type NewTag } from '../actions';
import { tagSelector } from '../selectors';

/** The server lists a group's own tags under "-1". */
const TOP = '-1';

const watchList = watchEach(
  resultOf(OBJECT_GET_LIST.APTER_UPDATE_STATE_API_SUCCESS, TAG.GET_LIST_TAG),
  function* fileUnderGroup({ payload, original }: ResultAction<DecodedAnswer>) {
    const lists = payload?.[stateKeys.HasTag];
    if (lists) yield put(hasTagUi.updateRoot(original.condition.parentId!, lists.get(TOP)));
  },
);

const watchAdded = watchEach(
  resultOf(OBJECT_POST.AFTER_UPDATE_STATE_API, TAG.ADD_TAG),
  function* putInPlace({ payload: [receipt], original }: ResultAction<PostResult, NormalisedPayload>) {
    if (!receipt) return;
    const id = String(receipt.id);
    const groupId = original.condition.parentId!;
    const parentId = (original.payload[stateKeys.Tag] as PersistentMap).getIn([id, 'data', 'parentId']) as Id;
    yield put(hasTagUi.updateAdd(id, groupId, parentId === TOP ? groupId : parentId));
    yield call(tell, original.condition.postSuccess, receipt.offlineId, id);
  },
);

const watchUpdated = watchEach(
  resultOf(EDGE_API.PUT.SUCCESS, TAG.UPDATE_TAG),
  function* replace({ original }: ResultAction<unknown, NormalisedPayload>) {
    yield put(tagUi.update(original.payload[stateKeys.Tag]));
  },
);

const watchView = watchEach(
  HAS_TAG_UI.CHANGE_VIEW,
  function* changeView({ payload: { groupId, viewType } }: StoreAction<{ groupId: Id; viewType: unknown }>): SagaIterator {
    const state: RootState = yield select();
    const group = groupSelectors.get(state, groupId);
    if (!group) return;
    const entryTypes = OrderedSet(groupSelectors.getGroupEntryType(state, groupId));
    yield put(groupUiAction.update(groupId, group.mergeIn(['information'], { entryTypes, tagView: viewType }), ''));
  },
);

const watchAdd = watchEach(TAG_UI.ADD, function* add({ payload }: StoreAction<NewTag>) {
  const { groupId, offlineId, name, postSuccess } = payload;
  yield put(entryTagAction.post(groupId, buildNewTagPayload(offlineId, name, '', TOP, groupId), postSuccess));
});

const watchEdit = watchEach(
  TAG_UI.EDIT,
  function* renameLevel({ payload }: StoreAction<{ ids: Iterable<Id>; value: string; groupId: Id }>): SagaIterator {
    const state: RootState = yield select();
    for (const id of payload.ids) {
      const field = (name: string) => tagSelector.getField(state, id, name) as string | undefined;
      const info = JSON.stringify({ ...decodeRecord(field('info')), typeName: payload.value });
      yield put(entryTagAction.update(payload.groupId, id, buildTagPayload(id, field('name'), info, field('parentId'))));
    }
  },
);

export const TagSaga = startWatchers(watchList, watchAdded, watchUpdated, watchView, watchAdd, watchEdit);
