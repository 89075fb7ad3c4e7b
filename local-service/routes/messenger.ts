import { Refusal, type Call, type Route } from '../api';
import { pageOfMessages, threadIdFor, type Conversation, type Conversations, type MessageData } from '../conversations';
import { parsePaging } from '../paging';
import type { RealTime, RealTimeMessage } from '../realTime';
import type { Store } from '../store';

/** Conversations: lists, messages, members, and telling everyone's clients what changed. */
export function messengerRoutes(route: Route, store: Store, conversations: Conversations, realTime: RealTime): void {
  const conversationOf = ({ me, params }: Call): Conversation => {
    const conversation = conversations.find(params.parent ?? '', me);
    if (!conversation) throw new Refusal(404, 'Không có cuộc trò chuyện này');
    return conversation;
  };

  const tellMembers = (conversation: Conversation, messageFor: (threadId: string) => RealTimeMessage) => {
    for (const personId of conversation.members.keys()) {
      realTime.publish('chat', personId, messageFor(threadIdFor(conversation, personId)));
    }
  };

  const add = (conversation: Conversation, senderId: string, sent: MessageData) => {
    const known = conversation.messages.find(({ offlineId }) => offlineId === sent.offlineId);
    if (known) return receipt(known);
    const message = { ...sent, id: store.newId(), senderId, createdDate: store.newTime() };
    conversation.messages.unshift(message);
    const sender = conversation.members.get(senderId);
    if (sender) sender.lastSent = message.createdDate;
    tellMembers(conversation, (parentId) => ({
      method: 'POST',
      parentType: 'thread',
      parentId,
      edgeType: 'messages',
      body: {
        threadMessageIds: { [parentId]: { itemIds: [message.id] } },
        messages: { [message.id]: { version: 1, data: message } },
      },
    }));
    return receipt(message);
  };

  route('GET', '/:parent/threads', ({ me, query }) => {
    const found = conversations.page(me, query.type, parsePaging(query));
    if (!found) return undefined;
    const threads = found.conversations.map((conversation) => describe(conversation, me));
    return { userThreadIds: { [me]: found.page }, ...merge(threads) };
  });

  route('POST', '/:parent/threads', ({ me, body }) => {
    const [threadId, thread] = Object.entries<any>(body?.threads ?? {})[0] ?? [];
    if (!threadId) throw new Refusal(400, 'Thiếu cuộc trò chuyện');
    const memberIds: string[] = body.threadUserIds?.[threadId]?.itemIds ?? [];
    const conversation =
      conversations.find(threadId, me) ?? conversations.create(threadId, me, thread?.data?.name ?? '', memberIds);
    const created = { id: threadId, offlineId: threadId, createdDate: Date.now() };
    const messages = Object.values<any>(body.messages ?? {}).map(({ data }) => add(conversation, me, data));
    return [created, ...messages];
  });

  route('GET', '/:parent/messages', (call) => {
    const page = pageOfMessages(conversationOf(call), call.query.type, parsePaging(call.query));
    if (!page) return undefined;
    const { messages } = conversationOf(call);
    const wanted = new Set(page.itemIds);
    return {
      threadMessageIds: { [call.params.parent ?? '']: page },
      messages: recordsOf(messages.filter(({ id }) => wanted.has(id))),
    };
  });

  route('POST', '/:parent/messages', (call) => {
    const conversation = conversationOf(call);
    return Object.values<any>(call.body?.messages ?? {}).map(({ data }) => add(conversation, call.me, data));
  });

  route('DELETE', '/:parent/message/:id', (call) => {
    const conversation = conversationOf(call);
    const message = conversation.messages.find(({ id }) => id === call.params.id);
    if (message && message.senderId !== call.me) throw new Refusal(403, 'Chỉ người gửi được xoá tin nhắn');
    conversation.messages = conversation.messages.filter((one) => one !== message);
    tellMembers(conversation, (parentId) => ({
      method: 'DELETE',
      parentType: 'thread',
      parentId,
      edgeType: 'threadMessageIds',
      childType: 'message',
      childId: call.params.id,
      body: {},
    }));
  });

  route('POST', '/:parent/member', (call) => {
    const { members } = conversationOf(call);
    for (const id of call.body?.itemIds ?? []) if (!members.has(id)) members.set(id, { nickName: '' });
  });

  route('PATCH', '/:parent/member/:id', (call) => {
    const conversation = conversationOf(call);
    const childId = call.params.id ?? '';
    const member = conversation.members.get(childId);
    if (!member || childId !== call.me) throw new Refusal(403, 'Chỉ được đánh dấu cho chính mình');
    const { lastReceived, lastRead } = call.body ?? {};
    const body = { ...(lastReceived && { lastReceived }), ...(lastRead && { lastRead }) };
    Object.assign(member, body);
    tellMembers(conversation, (parentId) => ({
      method: 'PUT',
      parentType: 'thread',
      parentId,
      edgeType: 'threadUserIds',
      childType: 'User',
      childId,
      body,
    }));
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

const receipt = ({ id, offlineId, createdDate }: MessageData) => ({ id, offlineId, createdDate });

const recordsOf = (messages: MessageData[]) =>
  Object.fromEntries(messages.map((data) => [data.id, { version: 1, data }]));

/** The conversation with its members and its latest message, as its list shows it. */
function describe(conversation: Conversation, personId: string) {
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

function merge<Part extends Record<string, Record<string, unknown>>>(parts: Part[]) {
  const whole: Record<string, Record<string, unknown>> = {};
  for (const part of parts) for (const [key, records] of Object.entries(part)) Object.assign((whole[key] ??= {}), records);
  return whole;
}
