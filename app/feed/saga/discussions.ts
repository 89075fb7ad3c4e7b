import { Map, OrderedMap, OrderedSet } from 'immutable';
import type { SagaIterator } from 'redux-saga';
import { call, put } from 'redux-saga/effects';
import { OBJECT_API } from '../../base/actions';
import { itemIdsOf } from '../../base/edgeState';
import { watchEach } from '../../base/keepAlive';
import { MQTT } from '../../base/mqttActions';
import type { MqttAction } from '../../base/mqttHandlers';
import { read } from '../../base/read';
import { resultOf } from '../../base/resultOf';
import { swapsOf, withServerIds } from '../../base/sagas/offlineIds';
import type { DecodedAnswer, Id, NormalisedPayload, PersistentMap, PostResult, ResultAction, StoreAction } from '../../base/types';
import { attachment } from '../../files/actions';
import { message, messageListState, threadUINew } from '../../messenger/actions';
import type { AttachmentMap, Ids, Messages } from '../../messenger/types';
import { GROUP_UI_ACTION } from '../../organisation/actions';
import { getMeId } from '../../session/selectors';
import { COMMENT_ACTION, commentUi, DISCUSSION_SEND_COMMENT, type DiscussionComment } from '../actions';
import { commentDraft, objectComment } from '../actions/commentDraft';
import { convertCommentToMessage, convertQuoteToMessage } from '../discussions';

type Place = [isOld?: boolean, isSent?: boolean, oldCreatedDate?: number, isNewer?: boolean];

/** Shows converted comments in their entry's thread. */
function* show(threadId: Id, ids: Ids, messages: Messages, ...place: Place): SagaIterator {
  yield put(message.addGroupDiscussionMessages(messages));
  yield put(threadUINew.addGroupDiscussionMessage(threadId, ids));
  yield put(messageListState.updateState(threadId, ids, messages, ...place));
}

function* doAddGroupDiscussionMessages(threadId: Id, itemIds: Ids, comments: PersistentMap, files?: AttachmentMap): SagaIterator {
  if (files) yield put(attachment.add(itemIds.first()!, { itemIds: [...files.keys()] }, files));
  yield call(show, threadId, itemIds, convertCommentToMessage(comments, threadId, true), false, false, undefined, true);
}

const listOf = (payload: DecodedAnswer, threadId: Id) => itemIdsOf((payload.HasComment?.get(threadId) ?? Map()) as PersistentMap);

const watchDiscussionPage = watchEach(
  resultOf(OBJECT_API.GET_LIST.SUCCESS, GROUP_UI_ACTION.GET_LIST_DISCUSSION),
  function* ({ payload, original }: ResultAction<DecodedAnswer>): SagaIterator {
    const threadId = original.condition.parentId!;
    if (!payload.Comment) return;
    yield call(show, threadId, listOf(payload, threadId), convertCommentToMessage(payload.Comment, threadId), true);
  },
);

const watchDiscussionSend = watchEach(
  DISCUSSION_SEND_COMMENT,
  function* ({ payload }: StoreAction<DiscussionComment>): SagaIterator {
    const { threadId, content = '', files = OrderedMap() as AttachmentMap, quote, fromMobile } = payload;
    const quoted = convertQuoteToMessage(quote);
    const quoteTmp = quoted && JSON.stringify(quoted);
    const draft = commentDraft({
      grandParentId: threadId, parentId: threadId, attachId: threadId, content, attachments: files, quoteTmp, fromMobile,
    });
    const { Comment } = objectComment(draft, yield* read(getMeId)) as Record<string, PersistentMap>;
    const shown = quote ? Comment!.setIn([draft.offlineId, 'data', 'quote'], quote) : Comment!;
    yield call(doAddGroupDiscussionMessages, threadId, OrderedSet([draft.offlineId]), shown, files);
    yield put(commentUi.add(draft, { type: 'discussion' }));
  },
);

const watchDiscussionSent = watchEach(
  resultOf(OBJECT_API.POST.SUCCESS, COMMENT_ACTION.POST_DISCUSSION),
  function* ({ payload: answer, original }: ResultAction<PostResult, NormalisedPayload>): SagaIterator {
    const [sent] = answer;
    if (!sent) return;
    const threadId = original.condition.parentId!;
    const { Comment } = withServerIds(original.payload, swapsOf(answer)) as Record<string, PersistentMap>;
    const shown = convertCommentToMessage(Comment!, threadId, false, sent.offlineId);
    yield call(show, threadId, OrderedSet([String(sent.id)]), shown, false, true);
  },
);

const watchDiscussionFailed = watchEach(
  resultOf(OBJECT_API.POST.FAILURE, COMMENT_ACTION.POST_DISCUSSION),
  function* ({ original }: ResultAction) {
    yield put(message.updateMode(original.condition.offlineId, false));
  },
);

/** Comments come over the channel of notifications. State has them from there; this shows them in their thread too. */
const watchDiscussionArrived = watchEach(MQTT.MESSAGE_ARRIVED, function* ({ payload }: MqttAction): SagaIterator {
  const { destinationName, edgeType, body } = payload;
  if (!destinationName?.includes('others/notify') || edgeType !== 'HasComment') return;
  const { HasComment, Comment } = (body ?? {}) as DecodedAnswer;
  const threadId = HasComment?.keySeq().first();
  if (threadId && Comment) yield call(doAddGroupDiscussionMessages, threadId, listOf(body as DecodedAnswer, threadId), Comment);
});

export const discussionWatchers = [
  watchDiscussionPage,
  watchDiscussionSend,
  watchDiscussionSent,
  watchDiscussionFailed,
  watchDiscussionArrived,
];
