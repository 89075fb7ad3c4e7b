import type { SagaIterator } from 'redux-saga';
import { call, put } from 'redux-saga/effects';
import { MODIFY_STATE_AFTER, MODIFY_STATE_ONLY, modifyStateTypeOf, writesFirst } from '../ActionConstants';
import { EDGE_API, edgeApi } from '../actions';
import { addPayloadToState } from '../addPayloadToState';
import { ACTION_TYPE, GET_LIST_TYPE } from '../constants';
import { edgeActions, sliceOf } from '../edgeActions';
import { fetchEntity } from '../fetchEntity';
import { watchEach } from '../keepAlive';
import type { ActionCondition, NormalisedPayload, ResultAction, StoreAction } from '../types';

export const EDGE_PUT_LIST = { AFTER_UPDATE_STATE_UI: 'EDGE_PUT_LIST_API_SUCCESS_UPDATE_STATE' };

type ListIntent = StoreAction<NormalisedPayload>;

function* putEdgeList(intent: ListIntent): SagaIterator {
  const { payload, condition } = intent;
  const { api, parentId, header = {}, modifyStateType, stateKey, statePath, mainStateKey, searchKey } = condition;
  if (writesFirst(modifyStateType)) {
    yield put(edgeActions.updateList(parentId, payload[stateKey!], stateKey, statePath, mainStateKey, searchKey));
    yield put({ type: EDGE_PUT_LIST.AFTER_UPDATE_STATE_UI, data: payload, original: { condition } });
  }
  if (modifyStateType !== MODIFY_STATE_ONLY) {
    yield call(fetchEntity, edgeApi.putList, api!.putList.bind(api), intent, parentId, payload, header);
  }
}

function* writePutList({ original }: ResultAction<unknown, NormalisedPayload>): SagaIterator {
  const { payload, condition } = original;
  if (modifyStateTypeOf(condition.modifyStateType, 'edgePutList') !== MODIFY_STATE_AFTER) return;
  yield put(edgeActions.updateList(condition.parentId, payload[condition.stateKey!], ...sliceOf(condition)));
  yield put({ type: EDGE_PUT_LIST.AFTER_UPDATE_STATE_UI, data: payload, original });
}

const postModeOf = ({ modifyStateType }: ActionCondition) => modifyStateTypeOf(modifyStateType, 'objectPost');

function* postEdgeList(intent: ListIntent): SagaIterator {
  const { api, parentId, header = {} } = intent.condition;
  const mode = postModeOf(intent.condition);
  if (writesFirst(mode)) yield call(writePosted, intent);
  if (mode !== MODIFY_STATE_ONLY) {
    yield call(fetchEntity, edgeApi.postList, api!.postList.bind(api), intent, parentId, intent.payload, header);
  }
}

function* writePosted({ payload, condition }: ListIntent, mergeStateKeys?: string[]): SagaIterator {
  const { statePath, mainStateKey, searchKey } = condition;
  const { NEWER } = GET_LIST_TYPE;
  yield call(addPayloadToState, payload, NEWER, ACTION_TYPE.POST, statePath, mainStateKey, searchKey, {}, mergeStateKeys);
}

function* writePostList({ original }: ResultAction<unknown, NormalisedPayload>): SagaIterator {
  if (postModeOf(original.condition) === MODIFY_STATE_AFTER) {
    yield call(writePosted, original, original.condition.mergeStateKeys);
  }
}

export const watchPutListEdge = watchEach(EDGE_API.PUT_LIST_UI, putEdgeList);
export const watchPutListEdgeSuccess = watchEach(EDGE_API.PUT_LIST.SUCCESS, writePutList);
export const watchPostListEdge = watchEach(EDGE_API.POST_LIST_UI, postEdgeList);
export const watchPostListEdgeSuccess = watchEach(EDGE_API.POST_LIST.SUCCESS, writePostList);
