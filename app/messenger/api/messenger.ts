import { CHATBOT_DEFAULT, MESSENGER_URI_INFO_DEFAULT } from '../../base/configServer';
import { EdgesApi, MessengerEdgeApi, MessengerObjectApi, ObjectApi, ObjectsApi } from '../../base/resources';
import type { ApiResult, Id } from '../../base/types';

const lastPosts = new Map<Id, Promise<ApiResult>>();

/** What is posted to one thread goes out one after the other, so that it arrives in the order in which it was written. */
async function postInTurn(threadId: Id, post: () => Promise<ApiResult>): Promise<ApiResult> {
  const turn = (lastPosts.get(threadId) ?? Promise.resolve()).then(post, post);
  lastPosts.set(threadId, turn);
  try {
    return await turn;
  } finally {
    if (lastPosts.get(threadId) === turn) lastPosts.delete(threadId);
  }
}

class ThreadsApi extends ObjectsApi {
  override post(authorId: Id, body?: { threads?: { keySeq(): { first(): Id | undefined } } }, headers?: Record<string, string>) {
    return postInTurn(body?.threads?.keySeq().first() ?? '', () => super.post(authorId, body, headers));
  }
}

class MessagesApi extends ObjectsApi {
  override post(threadId: Id, body?: unknown, headers?: Record<string, string>) {
    return postInTurn(threadId, () => super.post(threadId, body, headers));
  }
}

export const threadsResource = new ThreadsApi('threads', {}, MESSENGER_URI_INFO_DEFAULT);
export const messageThreadResource = new MessengerObjectApi();
export const threadMembersResource = new EdgesApi('member', {}, MESSENGER_URI_INFO_DEFAULT);
export const threadMemberResource = new MessengerEdgeApi('member');
export const messagesResource = new MessagesApi('messages', {}, MESSENGER_URI_INFO_DEFAULT);
export const messageResource = new MessengerEdgeApi('message');
export const chatbotResource = new ObjectApi({}, CHATBOT_DEFAULT, 'chatbot');
