import { CHATBOT_DEFAULT, MESSENGER_URI_INFO_DEFAULT } from '../../base/configServer';
import { EdgesApi, MessengerEdgeApi, MessengerObjectApi, ObjectApi, ObjectsApi, withReceipts, WrittenObjectsApi } from '../../base/resources';
import type { ApiResult, Id } from '../../base/types';
import type { ThreadPayload } from '../actions/payloads';
import { TRIES_A_ROUND } from '../tries';

/** A time-out has taken long enough, and tells that there is no network. */
const isLost = ({ error }: ApiResult) => error !== undefined && !error.response && error.message !== 'Timeout';

/** A single lost answer is made up for at once. */
async function untilAnswered(post: () => Promise<ApiResult>): Promise<ApiResult> {
  let result = await post();
  for (let tries = 1; tries < TRIES_A_ROUND && isLost(result); tries++) result = await post();
  return result;
}

class ThreadsApi extends ObjectsApi {
  override post(authorId: Id, body: Partial<ThreadPayload>, headers?: Record<string, string>) {
    return untilAnswered(async () => {
      const result = await super.post(authorId, body, headers);
      return body.messages?.size ? withReceipts(result) : result;
    });
  }
}

class MessagesApi extends WrittenObjectsApi {
  override post(threadId: Id, body: object, headers?: Record<string, string>) {
    return untilAnswered(() => super.post(threadId, body, headers));
  }
}

export const threadsResource = new ThreadsApi('threads', {}, MESSENGER_URI_INFO_DEFAULT);
export const messageThreadResource = new MessengerObjectApi();
export const threadMembersResource = new EdgesApi('member', {}, MESSENGER_URI_INFO_DEFAULT);
export const threadMemberResource = new MessengerEdgeApi('member');
export const messagesResource = new MessagesApi('messages', {}, MESSENGER_URI_INFO_DEFAULT);
export const messageResource = new MessengerEdgeApi('message');
export const chatbotResource = new ObjectApi({}, CHATBOT_DEFAULT, 'chatbot');
