import { Refusal, type Call, type Route } from '../api';
import { reactionsTo, withFiles } from '../companions';
import { pageOfMessages, threadIdFor, type Conversation, type Conversations, type MessageData } from '../conversations';
import type { Delivery } from '../delivery';
import { parsePaging } from '../paging';
import { merge, type Payload, type PostedObjects } from '../payload';
import type { Store } from '../store';

/** Conversations: their lists, messages and members. */
export function messengerRoutes(route: Route, store: Store, conversations: Conversations, delivery: Delivery): void {
  const conversationOf = ({ me, params }: Call): Conversation => {
    const conversation = conversations.find(params.parent ?? '', me);
    if (!conversation) throw new Refusal(404, 'Không có cuộc trò chuyện này');
    return conversation;
  };

  const addAll = (
    conversation: Conversation,
    senderId: string,
    body?: { messages?: Record<string, { data: MessageData }> },
  ) => Object.values(body?.messages ?? {}).map(({ data }) => delivery.send(conversation, senderId, data));

  route('GET', '/:parent/threads', ({ me, query }) => {
    const found = conversations.page(me, query.type, parsePaging(query));
    if (!found) return undefined;
    const threads = found.conversations.map((conversation) => describe(conversation, me));
    return { userThreadIds: { [me]: found.page }, ...merge(...threads) };
  });

  route('POST', '/:parent/threads', ({ me, body }) => {
    const threads: PostedObjects = body?.threads ?? {};
    const [threadId, thread] = Object.entries(threads)[0] ?? [];
    if (!threadId) throw new Refusal(400, 'Thiếu cuộc trò chuyện');
    const memberIds: string[] = body.threadUserIds?.[threadId]?.itemIds ?? [];
    const known = conversations.find(threadId, me);
    if (!known && conversations.exists(threadId)) throw new Refusal(403, 'Cuộc trò chuyện của người khác');
    const conversation = known ?? conversations.create(threadId, me, String(thread?.data?.name ?? ''), memberIds);
    const created = { id: threadId, offlineId: threadId, createdDate: Date.now() };
    return [created, ...addAll(conversation, me, body)];
  });

  route('GET', '/:parent/messages', (call) => {
    // One that only exists on its client so far is simply empty here.
    const conversation = conversations.find(call.params.parent ?? '', call.me);
    const page = conversation && pageOfMessages(conversation, call.query.type, parsePaging(call.query));
    if (!page) return undefined;
    const wanted = new Set(page.itemIds);
    return {
      threadMessageIds: { [call.params.parent ?? '']: page },
      messages: recordsOf(conversation.messages.filter(({ id }) => wanted.has(id))),
      ...merge(
        ...page.itemIds.map((id) => reactionsTo(store, id, call.me)),
        ...page.itemIds.filter((id) => store.list('HasAttachment', id).length > 0).map((id) => withFiles(store, id)),
      ),
    };
  });

  route('POST', '/:parent/messages', (call) => {
    return addAll(conversationOf(call), call.me, call.body);
  });

  route('DELETE', '/:parent/message/:id', (call) => {
    const conversation = conversationOf(call);
    const message = conversation.messages.find(({ id }) => id === call.params.id);
    if (message && message.senderId !== call.me) throw new Refusal(403, 'Chỉ người gửi được xoá tin nhắn');
    if (message) delivery.remove(conversation, message.id);
  });

  route('POST', '/:parent/member', (call) => {
    const { members } = conversationOf(call);
    for (const id of call.body?.itemIds ?? []) if (!members.has(id)) members.set(id, { nickName: '' });
  });

  route('PATCH', '/:parent/member/:id', (call) => {
    const conversation = conversationOf(call);
    if (call.params.id !== call.me) throw new Refusal(403, 'Chỉ được đánh dấu cho chính mình');
    const { lastReceived, lastRead } = call.body ?? {};
    delivery.mark(conversation, call.me, { ...(lastReceived && { lastReceived }), ...(lastRead && { lastRead }) });
  });

  route('DELETE', '/:parent/member/:id', (call) => {
    conversationOf(call).members.delete(call.params.id ?? '');
  });

  route('GET', '/:parent', (call) => {
    const conversation = conversations.find(call.params.parent ?? '', call.me);
    return conversation && describe(conversation, call.me);
  });

  route('PUT', '/:parent', (call) => {
    conversationOf(call).name = String(call.body?.name ?? call.body?.data?.name ?? '');
  });

  route('DELETE', '/:parent', (call) => conversations.remove(conversationOf(call)));
}

const recordsOf = (messages: MessageData[]) =>
  Object.fromEntries(messages.map((data) => [data.id, { version: 1, data }]));

/** The conversation with its members and its latest message, as its list shows it. */
function describe(conversation: Conversation, personId: string): Payload {
  const id = threadIdFor(conversation, personId);
  const { type, name, members, messages } = conversation;
  const latest = messages.slice(0, 1);
  return {
    threads: { [id]: { data: { id, offlineId: id, name, type } } },
    threadUserIds: {
      [id]: {
        total: members.size,
        itemIds: [...members.keys()],
        items: Object.fromEntries([...members].map(([memberId, data]) => [memberId, { data }])),
      },
    },
    // Without scores: they would tell the client that it holds a page of this conversation.
    threadMessageIds: { [id]: { total: messages.length, itemIds: latest.map((message) => message.id) } },
    messages: recordsOf(latest),
  };
}
