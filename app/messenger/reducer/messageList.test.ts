import { Map, OrderedSet } from 'immutable';
import { expect, it } from 'vitest';
import { convert } from '../../base/persistent';
import type { Id, StoreAction } from '../../base/types';
import { messageListState } from '../actions/messageListState';
import type { Messages } from '../types';
import { messageListReducer } from './messageList';

interface Sample {
  id: Id;
  offlineId?: Id;
  senderId: Id;
  createdDate: number;
}

const MINUTE = 60_000;
const NOON = new Date(2026, 2, 10, 12).getTime();
const LAST_MINUTE = new Date(2026, 2, 10, 23, 59).getTime();

const at = (minutes: number, senderId = 'an', id = `${minutes}`): Sample => ({ id, senderId, createdDate: NOON + minutes * MINUTE });
const recordsOf = (samples: Sample[]) => convert(Object.fromEntries(samples.map((data) => [data.id, { data }]))) as Messages;

type State = ReturnType<typeof messageListReducer>;
const initial = messageListReducer(undefined, { type: '' } as StoreAction);

type Flags = { isOld?: boolean; isSentSuccess?: boolean; isNewer?: boolean };
const place = (state: State, samples: Sample[], { isOld, isSentSuccess, isNewer }: Flags = {}) =>
  messageListReducer(
    state,
    messageListState.updateState(
      'thread',
      OrderedSet(samples.map(({ id }) => id)),
      recordsOf(samples),
      isOld,
      isSentSuccess,
      undefined,
      isNewer,
    ),
  );

/** Days, their conversations, their senders' runs, their messages. */
const shape = (state: State) =>
  [...state.get('hasDate').get('thread', [])].map((date) =>
    [...state.get('hasConversation').get(date, [])].map((conversation) =>
      [...state.get('hasSender').get(conversation, [])].map((sender) => [...state.get('message').get(sender, [])]),
    ),
  );
const ids = (state: State) => shape(state).flat(3);

/** A month of talk that has every kind of gap, in an order that never changes. */
const history = Array.from({ length: 240 }, (_, index) => index).reduce<Sample[]>((samples, index) => {
  const gap = [0, 1, 5, 29, 30, 31, 400, 2000][(index * index + 3 * index) % 8] ?? 0;
  const last = samples.at(-1)?.createdDate ?? NOON;
  return [...samples, { id: `m${index}`, senderId: ['an', 'binh'][(index >> 1) % 2]!, createdDate: last + gap * MINUTE }];
}, []);

const pagesOf = (samples: Sample[], size: number) =>
  Array.from({ length: Math.ceil(samples.length / size) }, (_, page) => samples.slice(page * size, (page + 1) * size));

it('groups a list by day, gap and sender, whatever the size of its pages', () => {
  const expected: string[][][][] = [];
  let before: Sample | undefined;
  for (const message of history) {
    const isSameDay = before && new Date(before.createdDate).getDate() === new Date(message.createdDate).getDate();
    const isNear = before && message.createdDate - before.createdDate < 30 * MINUTE;
    if (!isSameDay) expected.push([]);
    const day = expected.at(-1)!;
    if (!isSameDay || !isNear) day.push([]);
    const conversation = day.at(-1)!;
    if (!isSameDay || !isNear || before?.senderId !== message.senderId) conversation.push([]);
    conversation.at(-1)!.push(message.id);
    before = message;
  }
  const newestFirst = history.toReversed();
  const newerShape = shape(place(initial, newestFirst));
  for (const size of [1, 2, 3, 7, 15, 100, 240]) {
    expect(shape(pagesOf(newestFirst, size).reduce((state, page) => place(state, page, { isOld: true }), initial))).toEqual(expected);
    const newerPages = pagesOf(history, size).map((page) => page.toReversed());
    expect(shape(newerPages.reduce((state, page) => place(state, page, { isNewer: true }), initial))).toEqual(newerShape);
  }
});

it('starts a conversation half an hour after the one before began, and a day at midnight', () => {
  const shortly = place(place(initial, [at(0)]), [{ ...at(30), createdDate: NOON + 30 * MINUTE - 1 }]);
  expect(shape(shortly)).toEqual([[[['0', '30']]]]);
  expect(shape(place(shortly, [at(31)]))).toEqual([[[['0', '30']], [['31']]]]);
  const midnight = [{ ...at(1), createdDate: LAST_MINUTE }, { ...at(2), createdDate: LAST_MINUTE + MINUTE }];
  expect(shape(place(initial, midnight.toReversed()))).toEqual([[[['1']]], [[['2']]]]);
});

it('puts what arrives late where its time belongs', () => {
  const state = [at(0), at(3, 'binh'), at(2), at(1, 'binh')].reduce((current, message) => place(current, [message]), initial);
  expect(shape(state)).toEqual([[[['0'], ['1'], ['2'], ['3']]]]);
  // What is older than all that is loaded comes with its page.
  expect(ids(place(state, [at(-5, 'an', 'earlier')]))).toEqual(['0', '1', '2', '3']);
});

const pending = (minutes: number, id: string): Sample => ({ ...at(minutes, 'me', id), offlineId: id });
const stored = (minutes: number, id: string, offlineId: string): Sample => ({ ...at(minutes, 'me', id), offlineId });

it('draws an own message once, whether the answer or the real-time channel tells of it first', () => {
  const sent = place(place(initial, [at(0)]), [pending(1, 'a-1')]);
  const answer = [stored(1, '11', 'a-1')];
  const confirmed = place(sent, answer, { isSentSuccess: true });
  expect(ids(confirmed)).toEqual(['0', '11']);
  expect(ids(place(confirmed, answer))).toEqual(['0', '11']);
  expect(ids(place(place(sent, answer), answer, { isSentSuccess: true }))).toEqual(['0', '11']);
  const left = messageListReducer(sent, messageListState.deleteThreadMessage('thread'));
  expect(ids(place(left, answer, { isSentSuccess: true }))).toEqual([]);
});

it('orders own messages by the time of the server once it is known, and by that of sending before', () => {
  const fastClock = pending(90, 'a-1');
  const sent = [[fastClock], [pending(91, 'a-2')], [at(2, 'binh')]].reduce((state, page) => place(state, page), initial);
  expect(ids(sent)).toEqual(['2', 'a-1', 'a-2']);
  const first = place(sent, [stored(1, '11', 'a-1')], { isSentSuccess: true });
  expect(ids(first)).toEqual(['11', '2', 'a-2']);
  // A failed message that is sent again comes after what was said since.
  expect(ids(place(place(first, [at(4, 'binh')]), [fastClock]))).toEqual(['11', '2', '4', 'a-2', 'a-1']);
});

it('keeps own messages in the order in which they were written while a slow network brings one after the other', () => {
  const written = [at(0), pending(1, 'a-1'), pending(1, 'a-2'), pending(1, 'a-3')].reduce((state, message) => place(state, [message]), initial);
  const first = place(written, [stored(3, '11', 'a-1')], { isSentSuccess: true });
  expect(ids(place(first, [at(2, 'binh')]))).toEqual(['0', '2', '11', 'a-2', 'a-3']);
  const answered = place(written, [at(2, 'binh')]);
  expect(ids(place(answered, [stored(3, '11', 'a-1')], { isSentSuccess: true }))).toEqual(['0', '2', '11', 'a-2', 'a-3']);
});

it('removes a message with the groups that it leaves empty', () => {
  const state = place(initial, [at(40, 'binh'), at(1, 'binh'), at(0)]);
  const without = (current: State, id: Id) =>
    messageListReducer(current, messageListState.deleteMessage('thread', '', id, '', ''));
  expect(shape(without(state, '40'))).toEqual([[[['0'], ['1']]]]);
  expect(['0', '1', '40'].reduce(without, state)).toEqual(initial);
  // What one sender wrote around it belongs together, whether it was taken back or has only moved.
  expect(shape(without(place(initial, [at(2), at(1, 'binh'), at(0)]), '1'))).toEqual([[[['0', '2']]]]);
  const late = [at(0), pending(1, 'a-1'), at(2)].reduce((current, message) => place(current, [message]), initial);
  expect(shape(place(late, [stored(3, '3', 'a-1')], { isSentSuccess: true }))).toEqual([[[['0', '2'], ['3']]]]);
  expect(messageListReducer(state, messageListState.deleteThreadMessage('thread'))).toEqual(initial);
});

it('skips records that are no messages, and leaves untouched groups as they are', () => {
  const state = place(initial, history.toReversed(), { isOld: true });
  const broken = Map({ x: Map(), y: undefined, z: convert({ data: { id: 'z' } }) }) as unknown as Messages;
  expect(messageListReducer(state, messageListState.updateState('thread', OrderedSet(['x', 'y', 'z', '?']), broken))).toBe(state);

  const last = history.at(-1)!;
  const next = place(state, [{ ...last, id: 'next' }]);
  const changed = next.get('message').filter((messageIds, key) => messageIds !== state.get('message').get(key));
  expect([changed.size, next.get('hasSender')]).toEqual([1, state.get('hasSender')]);
  expect(next.get('hasSender')).toBe(state.get('hasSender'));
});
