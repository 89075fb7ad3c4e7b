import { expect, it } from 'vitest';
import { convert } from '../base/persistent';
import { addUnsent } from './restore';
import { unsentOf, type Slices } from './unsent';

const slicesOf = (state: object): Slices => Object.fromEntries(Object.entries(state).map(([key, slice]) => [key, convert(slice)]));
const join = (state: object, closed: object) => JSON.parse(JSON.stringify(addUnsent(slicesOf(state), unsentOf(slicesOf(closed)))));

it('what is unsent of a closed window is listed above what was read since, and its conversation with the others', () => {
  const read = { itemIds: ['9', '8'], minScore: 8, maxScore: 9, total: 2 };
  const held = { threadMessageIds: { 'gid.1': read }, userThreadIds: { 101: { itemIds: ['gid.1'] } }, HasComment: { 3: read } };
  const closed = {
    messages: { 'u-1': { data: {} }, 'u-2': { data: {} } },
    threads: { 'cid.5': { temporary: true } },
    threadMessageIds: { 'gid.1': { itemIds: ['u-1', '4'], minScore: 4, maxScore: 4 }, 'cid.5': { itemIds: ['u-2'] } },
    userThreadIds: { 101: { itemIds: ['cid.5', 'gid.1'], maxScore: 4 } },
    Entry: { 3: { fetchStatus: 'PutFailed' } },
    HasComment: { 3: { itemIds: ['4'], minScore: 4, maxScore: 4 } },
  };
  expect(join(held, closed)).toMatchObject({
    messages: closed.messages,
    threadMessageIds: { 'gid.1': { ...read, itemIds: ['u-1', '9', '8'], total: 3 }, 'cid.5': { itemIds: ['u-2'] } },
    userThreadIds: { 101: { itemIds: ['cid.5', 'gid.1'] } },
    HasComment: { 3: read },
  });
});

it('an unsent correction stands as it is, whichever window has left it, and of two the later one', () => {
  const entry = (file: string, record: object) => ({ Entry: { 3: record }, HasAttachment: { 3: { itemIds: [file] } } });
  const onServer = entry('old', { data: { content: 'Cũ' } });
  const unsent = (content: string, correctedTime: number) => ({ fetchStatus: 'PutFailed', data: { content, correctedTime } });
  const corrected = entry('new', unsent('Mới', 2));
  const refused = entry('old', { fetchStatus: 'PutFailed', data: { content: 'Cũ' }, refused: { Entry: { 3: unsent('Sau cùng', 3) } } });
  for (const [one, other] of [[corrected, onServer], [corrected, entry('old', unsent('Trước', 1))], [refused, corrected]] as const) {
    expect([join(one, other), join(other, one)]).toEqual([one, one]);
  }
});
