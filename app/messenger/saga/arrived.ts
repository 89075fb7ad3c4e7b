import { isMap, OrderedSet } from 'immutable';
import type { MqttMessage } from '../../base/mqttActions';
import { isTime } from '../../base/timeLabels';
import type { Id, PersistentMap, StoreAction } from '../../base/types';
import type { Message, MessageData, Messages } from '../types';

/** A real-time message whose body holds records and lists by root key. */
export type Arrival = StoreAction<MqttMessage & { body?: Record<string, PersistentMap | undefined> }>;

export interface ArrivedMessage {
  threadId: Id;
  id: Id;
  message: Message;
  data: MessageData;
  messageIds: OrderedSet<Id>;
  messages: Messages;
}

/** The chat message in a body, if it is whole: nothing after this has to ask. */
export function readArrived({ payload }: Arrival): ArrivedMessage | undefined {
  const { parentId: threadId, body } = payload;
  const messageIds = body?.threadMessageIds?.getIn?.([threadId, 'itemIds']) as OrderedSet<Id> | undefined;
  const messages = body?.messages as Messages | undefined;
  if (!threadId || !OrderedSet.isOrderedSet(messageIds) || !isMap(messages)) return undefined;
  const id = messageIds.first();
  const message = id ? messages.get(id) : undefined;
  const data = message?.get('data');
  return id && message && isWhole(data) ? { threadId, id, message, data, messageIds, messages } : undefined;
}

export const isWhole = (data: MessageData | undefined): data is MessageData =>
  isMap(data) && Boolean(data.get('id') && data.get('senderId')) && Number.isFinite(data.get('createdDate')) && isTime(data.get('createdDate'));
