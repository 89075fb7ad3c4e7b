import { Map } from 'immutable';
import { createReducer } from '../../base/reducer';
import type { Persistent } from '../../base/types';
import { MESSAGE_LIST_STATE } from '../actions/messageListState';
import { removeThread, type MessageTree } from './messageTree';
import { placeMessages, remove } from './placeMessages';

type State = Persistent<MessageTree>;

const initial = Map<string, unknown>({
  hasDate: Map(),
  date: Map(),
  hasConversation: Map(),
  conversation: Map(),
  hasSender: Map(),
  sender: Map(),
  message: Map(),
  time: Map(),
}) as unknown as State;

/** Maps that the edit leaves alone stay the same maps. */
function edited(state: State, edit: (tree: MessageTree) => void): State {
  const tree = state.toObject() as unknown as MessageTree;
  edit(tree);
  return state.merge(tree as never) as State;
}

/** Every thread's messages, grouped as a conversation shows them. */
export const messageListReducer = createReducer(initial, {
  [MESSAGE_LIST_STATE.UPDATE]: (state, { payload }) => edited(state, (tree) => placeMessages(tree, payload)),
  [MESSAGE_LIST_STATE.DELETE_MESSAGE]: (state, { payload: { threadId, messageId } }) =>
    edited(state, (tree) => remove(tree, threadId, messageId)),
  [MESSAGE_LIST_STATE.DELETE_THREAD]: (state, { payload: { threadId } }) =>
    edited(state, (tree) => removeThread(tree, threadId)),
});
