import type { Map, OrderedSet } from 'immutable';
import type { Id, Persistent, RootState } from '../../base/types';
import type { MessageTree, SenderGroup } from '../reducer/messageTree';

const PATH = ['messengerApp', 'stateMessageList'];

const read =
  <Value>(map: keyof MessageTree) =>
  (state: RootState, key: string) =>
    state.getIn([...PATH, map, key]) as Value | undefined;

export const getStateMessage = (state: RootState) => state.getIn(PATH) as Persistent<MessageTree>;
export const getHasDateState = (state: RootState) => state.getIn([...PATH, 'hasDate']) as Map<Id, OrderedSet<string>>;

/** From a thread down to its messages, oldest first: days, conversations, runs of one sender, message ids. */
export const getHasDateByThreadId = read<OrderedSet<string>>('hasDate');
export const getDate = read<number>('date');
export const getHasConversation = read<OrderedSet<string>>('hasConversation');
export const getConversation = read<number>('conversation');
export const getHasSender = read<OrderedSet<string>>('hasSender');
export const getSender = read<SenderGroup>('sender');
export const getMessage = read<OrderedSet<Id>>('message');
