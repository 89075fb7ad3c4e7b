import { fromJS, OrderedSet } from 'immutable';
import { expect, it } from 'vitest';
import type { PersistentMap } from '../../base/types';
import { messageStatus, type StatusType } from '../actions/messageStatus';
import { messageStatusReducer } from './messageStatus';

/** Message number, kind, and who has read it. */
type Step = [time: number, type: StatusType, readers?: string];

function marksAfter(steps: Step[]) {
  const state = steps.reduce(
    (statuses, [time, type, readers = '']) => {
      const message = fromJS({ data: { id: `m${time}`, offlineId: `m${time}`, createdDate: time } }) as PersistentMap;
      const userIds = OrderedSet(readers.split('').filter(Boolean));
      return messageStatusReducer(statuses, messageStatus.addMessageStatus('t', message, type, userIds, 'I'));
    },
    messageStatusReducer(undefined, { type: '' } as never),
  );
  const marks = state.get('t')?.map((entry) => [entry.get('type'), ...entry.get('userIds')].join(' '));
  return marks?.toObject();
}

it.each<[string, Step[], Record<string, string>]>([
  ['moves a reader to the newest message they have seen', [[3, 'seen', 'A'], [5, 'seen', 'A']], { m5: 'seen A' }],
  ['leaves the other readers where they are', [[3, 'seen', 'AB'], [5, 'seen', 'A']], { m3: 'seen B', m5: 'seen A' }],
  ['does not move a reader back', [[5, 'seen', 'A'], [3, 'seen', 'A']], { m5: 'seen A' }],
  ['never names the user', [[1, 'server'], [2, 'seen', 'IA']], { m2: 'seen A' }],
  ['raises nothing that is still being sent, as its time is the phone\'s', [[1, 'sending'], [2, 'server'], [3, 'seen', 'A']], { m1: 'sending', m3: 'seen A' }],
  ['raises what is older with what is newer', [[1, 'server'], [2, 'server'], [3, 'received']], { m1: 'received', m2: 'received', m3: 'received' }],
  ['drops lower marks below a seen message only', [[1, 'server'], [2, 'received'], [9, 'sending'], [5, 'seen', 'A']], { m5: 'seen A', m9: 'sending' }],
  ['marks nothing that newer marks have overtaken', [[5, 'received'], [3, 'server'], [4, 'sending']], { m5: 'received' }],
  ['takes no mark back', [[5, 'received'], [5, 'server']], { m5: 'received' }],
])('%s', (_, steps, expected) => expect(marksAfter(steps)).toEqual(expected));

it('keeps the mark of a message that gets its server id', () => {
  const of = (id: string) => fromJS({ data: { id, offlineId: 'a-b', createdDate: 1 } }) as PersistentMap;
  const sending = messageStatusReducer(undefined, messageStatus.addMessageStatus('t', of('a-b'), 'sending', undefined, 'I'));
  const stored = messageStatusReducer(sending, messageStatus.addMessageStatus('t', of('77'), 'server', undefined, 'I'));
  expect(stored.toJS()).toEqual({ t: { 77: { type: 'server', userIds: [], createdDate: 1 } } });
});
