import type { SagaIterator } from 'redux-saga';
import { call, put, select } from 'redux-saga/effects';
import { fetchEntity } from '../../base/fetchEntity';
import { itemIdsOf } from '../../base/edgeState';
import { startWatchers, watchEach } from '../../base/keepAlive';
import { resultOf } from '../../base/resultOf';
import { OBJECT_GET_LIST } from '../../base/sagas';
import { stateKeys } from '../../base/stateKeys';
import type { ActionCondition, DecodedAnswer, Id, NormalisedPayload, PersistentMap, ResultAction, StoreAction } from '../../base/types';
import { sendWithFiles } from '../../files/saga';
import { getMeId } from '../../session/selectors';
import * as actions from '../actions';
import { objectComment, type CommentDraft, type CommentPlace } from '../actions/commentDraft';
import type { CommentEdit, CommentRetry } from '../actions/comments';
import { commentRecordApi } from '../api';
import { commentSelectors, getCommentPayload } from '../selectors';
import { discussionWatchers } from './discussions';
import { markUnsent } from './markUnsent';

const { COMMENT_ACTION, COMMENT_API, COMMENT_UI, comment, commentApi, commentUiAction } = actions;

type Posted = CommentPlace & Pick<CommentDraft, 'attachId' | 'offlineId' | 'fromMobile'>;

function postRequest({ grandParentId, parentId, attachId, offlineId, header, fromMobile }: Posted, payload: NormalisedPayload, condition?: ActionCondition) {
  const intent = header
    ? commentUiAction.postHome(grandParentId, parentId, attachId, offlineId, payload, header)
    : commentUiAction.post(grandParentId, parentId, attachId, offlineId, payload, {}, condition);
  return { ...intent, condition: { ...intent.condition, fromMobile } };
}

const watchAdd = watchEach(COMMENT_UI.ADD, function* (action: StoreAction<CommentDraft>): SagaIterator {
  const payload = objectComment(action.payload, yield select(getMeId));
  yield call(sendWithFiles, postRequest(action.payload, payload, action.condition));
});

const watchRetryAdd = watchEach(COMMENT_UI.RETRY_ADD, function* ({ payload }: StoreAction<CommentRetry>): SagaIterator {
  const offlineId = payload.objComment.getIn(['data', 'id']) as Id;
  const held: NormalisedPayload = yield select(getCommentPayload, payload.parentId, offlineId);
  yield call(sendWithFiles, postRequest({ ...payload, offlineId }, held));
});

const putComment = ({ grandParentId = '', parentId }: CommentPlace, id: Id, payload: NormalisedPayload) =>
  commentUiAction.put(grandParentId, parentId, id, payload);

const watchEdit = watchEach(COMMENT_UI.UPDATE, function* ({ payload: edit }: StoreAction<CommentEdit>): SagaIterator {
  const { parentId, id, content, contentMd = '{}', fVersion = '1' } = edit;
  const held = (yield select(getCommentPayload, parentId, id)) as Record<string, PersistentMap>;
  const Comment = held.Comment!.mergeIn([id, 'data'], { content, contentMd, fVersion });
  yield put(putComment(edit, id, { ...held, Comment }));
});

const watchRetryEdit = watchEach(COMMENT_UI.RETRY_UPDATE, function* ({ payload }: StoreAction<CommentRetry>): SagaIterator {
  const id = payload.objComment.getIn(['data', 'id']) as Id;
  yield put(putComment(payload, id, yield select(getCommentPayload, payload.parentId, id)));
});

/** Reads on until there is nothing newer. */
const watchNewer = watchEach(
  resultOf(OBJECT_GET_LIST.APTER_UPDATE_STATE_API_SUCCESS, COMMENT_ACTION.GET_NEW),
  function* ({ payload, original }: ResultAction<DecodedAnswer>) {
    const parentId = original.condition.parentId!;
    const page = payload.HasComment?.get(parentId) as PersistentMap | undefined;
    if (page && !itemIdsOf(page).isEmpty()) yield put(commentUiAction.getNewComment(parentId, { limit: 10 }, true));
  },
);

/** The record as it is to be, with its text in the form that this request wants. */
function* send(family: typeof commentApi.pin, intent: StoreAction<{ id: Id }>, change: object): SagaIterator {
  const { id } = intent.payload;
  const record: PersistentMap | undefined = yield select(commentSelectors.get, id);
  if (!record) return;
  const data = { ...(record.get('data') as PersistentMap).toJS(), ...change };
  const content = encodeURIComponent(JSON.stringify(record.getIn(['data', 'content'])));
  yield call(fetchEntity, family, commentRecordApi.put.bind(commentRecordApi), intent, id, { data: { ...data, content } });
}

const watchPin = watchEach(COMMENT_UI.PIN, function* (intent: StoreAction<{ id: Id; isPin: boolean }>) {
  yield call(send, commentApi.pin, intent, { isPin: intent.payload.isPin });
});
const watchPinned = watchEach(COMMENT_API.PIN.SUCCESS, function* ({ payload }: StoreAction<{ response: { id: Id; isPin: boolean } }>) {
  yield put(comment.pin(String(payload.response.id), payload.response.isPin));
});

const watchHide = watchEach(COMMENT_UI.HIDE, function* (intent: StoreAction<{ id: Id }>) {
  yield call(send, commentApi.hide, intent, { isHide: true });
});
const watchHidden = watchEach(COMMENT_API.HIDE.SUCCESS, function* ({ original }: ResultAction<unknown, { parentId: Id; id: Id }>) {
  yield put(comment.hide(original.payload.parentId, original.payload.id));
});

export const CommentSaga = startWatchers(
  watchAdd,
  watchRetryAdd,
  watchEdit,
  watchRetryEdit,
  markUnsent(stateKeys.Comment),
  watchNewer,
  watchPin,
  watchPinned,
  watchHide,
  watchHidden,
  ...discussionWatchers,
);
