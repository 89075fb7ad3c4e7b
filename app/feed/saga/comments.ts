import type { SagaIterator } from 'redux-saga';
import { call, put, select } from 'redux-saga/effects';
import { isTemporaryId } from '../../base/edgeState';
import { fetchEntity } from '../../base/fetchEntity';
import { startWatchers, watchEach } from '../../base/keepAlive';
import { toMap } from '../../base/persistent';
import { read } from '../../base/read';
import { resultOf } from '../../base/resultOf';
import { OBJECT_GET_LIST } from '../../base/sagas';
import { serverIdOf } from '../../base/serverIds';
import { stateKeys } from '../../base/stateKeys';
import type { ActionCondition, DecodedAnswer, Id, NormalisedPayload, PersistentMap, ResultAction, StoreAction } from '../../base/types';
import { sendWithFiles } from '../../files/saga';
import { getMeId } from '../../session/selectors';
import { COMMENT_ACTION, COMMENT_API, COMMENT_UI, comment, commentApi, commentUiAction, placeOf } from '../actions';
import { objectComment, type CommentDraft, type CommentPlace } from '../actions/commentDraft';
import type { CommentEdit, CommentRetry } from '../actions/comments';
import { commentRecordApi } from '../api';
import { correctOnceNamed, sendCorrection } from '../corrections/saga';
import { correctionOf } from '../corrections/texts';
import { commentSelectors, getCommentPayload } from '../selectors';
import { discussionWatchers } from './discussions';
import { openCommentWatchers } from './openComments';

type Posted = CommentPlace & Pick<CommentDraft, 'attachId' | 'offlineId' | 'fromMobile'>;

function postRequest(posted: Posted, payload: NormalisedPayload, condition?: ActionCondition) {
  const { grandParentId, parentId, attachId, offlineId, header, fromMobile } = posted;
  const intent = header
    ? commentUiAction.postHome(grandParentId, parentId, attachId, offlineId, payload, header)
    : commentUiAction.post(grandParentId, parentId, attachId, offlineId, payload, {}, condition);
  return { ...intent, condition: { ...intent.condition, fromMobile } };
}

const watchAdd = watchEach(COMMENT_UI.ADD, function* (action: StoreAction<CommentDraft>): SagaIterator {
  const payload = objectComment(action.payload, yield* read(getMeId));
  yield call(sendWithFiles, postRequest(action.payload, payload, action.condition));
});

const putComment = ({ grandParentId = '', parentId }: CommentPlace, id: Id, payload: NormalisedPayload) =>
  commentUiAction.put(grandParentId, parentId, id, payload);

/** Sends a comment as state holds it: as a new one until the server has named it. */
function* sendHeld(place: CommentPlace, id: Id): SagaIterator {
  const held = yield* read(getCommentPayload, place.parentId, id);
  if (isTemporaryId(id)) yield call(sendWithFiles, postRequest({ ...place, offlineId: id }, held));
  else yield put(putComment(place, id, held));
}

const watchEdit = watchEach(COMMENT_UI.UPDATE, function* ({ payload: edit }: StoreAction<CommentEdit>): SagaIterator {
  const { parentId, content, contentMd = '{}', fVersion = '1', seenTime } = edit;
  const id = serverIdOf(edit.id);
  const held = yield* read(getCommentPayload, parentId, id);
  const correction = correctionOf(yield* read(commentSelectors.get, id), seenTime);
  const Comment = (held.Comment as PersistentMap).mergeIn([id, 'data'], toMap({ content, contentMd, fVersion, ...correction }));
  yield call(sendCorrection, putComment(edit, id, { ...held, Comment }), () => sendHeld(edit, id));
});

const watchRetry = watchEach(
  [COMMENT_UI.RETRY_ADD, COMMENT_UI.RETRY_UPDATE],
  function* retry({ payload }: StoreAction<CommentRetry>): SagaIterator {
    const id = payload.objComment.get('data').get('id');
    // A second tap finds it on its way.
    const status = commentSelectors.get(yield select(), id)?.get('fetchStatus');
    if (status === 'PostFailed' || status === 'PutFailed') yield call(sendHeld, payload, id);
  },
);

/** The page around a wanted comment is followed by all newer ones. */
const watchWanted = watchEach(
  resultOf(OBJECT_GET_LIST.APTER_UPDATE_STATE_API_SUCCESS, COMMENT_ACTION.GET_NEW, ({ condition }) => condition.getType === 'MID'),
  function* ({ payload, original }: ResultAction<DecodedAnswer>) {
    if (!payload.status) yield put(commentUiAction.getNewComment(original.condition.parentId!, { limit: 10 }, true));
  },
);

/** The record as it is to be, with its text in the form that this request wants. */
function* send(family: typeof commentApi.pin, intent: StoreAction<{ id: Id }>, change: object): SagaIterator {
  const { id } = intent.payload;
  const record = yield* read(commentSelectors.get, id);
  if (!record) return;
  const data = record.get('data').toJS();
  const content = encodeURIComponent(JSON.stringify(data.content));
  yield call(fetchEntity, family, commentRecordApi.put.bind(commentRecordApi), intent, id, { data: { ...data, ...change, content } });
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
  watchEdit,
  watchRetry,
  correctOnceNamed(stateKeys.Comment, ({ condition }, id) => sendHeld(placeOf(condition.header!), id)),
  watchWanted,
  watchPin,
  watchPinned,
  watchHide,
  watchHidden,
  ...discussionWatchers,
  ...openCommentWatchers,
);
