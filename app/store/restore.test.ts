import { expect, it } from 'vitest';
import { convert } from '../base/persistent';
import type { RootState } from '../base/types';
import { restoreState } from './restore';

const stored = {
  User: { 5: { data: { id: '5', fullName: 'An', online: false } }, 6: { data: { id: '6' } } },
  threadUserIds: { t: { itemIds: ['5', '6'], items: { 5: { data: { nickName: 'A', lastRead: 1 } } } } },
  userThreadIds: { me: { itemIds: ['old'], items: {}, minScore: 1, maxScore: 2 } },
};

it.each([
  ['only added to', { itemIds: ['9'] }, ['9', 'u-1', '4', '3'], { minScore: 3, maxScore: 4, total: 3 }],
  ['read', { itemIds: ['9', '8'], minScore: 8, maxScore: 9 }, ['u-1', '9', '8'], { minScore: 8, maxScore: 9 }],
])('a list that this run has %s before restoring keeps what is still to be sent', (_, list, itemIds, window) => {
  const initial = convert({ threadMessageIds: {} }) as RootState;
  const current = convert({ threadMessageIds: { t: list } }) as RootState;
  const before = convert({ t: { itemIds: ['u-1', '4', '3'], items: {}, minScore: 3, maxScore: 4, total: 2 } });
  const restored = restoreState(initial, current, { threadMessageIds: before }).getIn(['threadMessageIds', 't']);
  expect(JSON.parse(JSON.stringify(restored))).toMatchObject({ itemIds, ...window });
});

it('what this run has heard before restoring changes what was stored, and never stands for it', () => {
  const initial = convert({ User: {}, threadUserIds: {}, userThreadIds: {} }) as RootState;
  const current = convert({
    User: { 5: { data: { online: true } } },
    threadUserIds: { t: { items: { 5: { data: { lastRead: 9 } } } } },
    userThreadIds: { me: { itemIds: ['new'], items: {}, minScore: 8, maxScore: 9 } },
  }) as RootState;
  const slices = Object.fromEntries(Object.entries(stored).map(([key, slice]) => [key, convert(slice)]));
  expect(JSON.parse(JSON.stringify(restoreState(initial, current, slices)))).toEqual({
    User: { 5: { data: { id: '5', fullName: 'An', online: true } }, 6: { data: { id: '6' } } },
    threadUserIds: { t: { itemIds: ['5', '6'], items: { 5: { data: { nickName: 'A', lastRead: 9 } } } } },
    userThreadIds: { me: { itemIds: ['new'], items: {}, minScore: 8, maxScore: 9 } },
  });
});

it('an unsent correction stands as it is, whether it is restored or another window has left it', () => {
  const initial = convert({ Entry: {}, HasAttachment: {} }) as RootState;
  const entry = (file: string, record: object) => ({ Entry: { 3: record }, HasAttachment: { 3: { itemIds: [file] } } });
  const onServer = entry('old', { data: { content: 'Cũ' } });
  const unsent = (content: string, correctedTime: number) => ({ fetchStatus: 'PutFailed', data: { content, correctedTime } });
  const corrected = entry('new', unsent('Mới', 2));
  const refused = entry('old', { fetchStatus: 'PutFailed', data: { content: 'Cũ' }, refused: { Entry: { 3: unsent('Sau cùng', 3) } } });
  for (const [one, other] of [[corrected, onServer], [corrected, entry('old', unsent('Trước', 1))], [refused, corrected]] as const) {
    for (const [current, before] of [[one, other], [other, one]]) {
      const slices = Object.fromEntries(Object.entries(before!).map(([key, slice]) => [key, convert(slice)]));
      expect(JSON.parse(JSON.stringify(restoreState(initial, convert(current) as RootState, slices)))).toEqual(one);
    }
  }
});
