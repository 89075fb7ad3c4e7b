import { objectApi } from '../app/base/actions';
import { entryUiAction } from '../app/feed/actions';
import { hasEntrySelector } from '../app/feed/selectors';
import { persistor, store } from '../app/store/store';
import { print, time } from './timing';

const GROUP = '700003';
const ENTRIES = 2000;
const PAGE = 12;

const times = <Value>(count: number, make: (index: number) => Value) => Array.from({ length: count }, (_, index) => make(index));
const records = (ids: string[], make: (id: string) => object) =>
  Object.fromEntries(ids.map((id) => [id, { version: 1, data: { id, ...make(id) } }]));
const listOf = (itemIds: string[], data: object = {}) => ({
  itemIds, items: Object.fromEntries(itemIds.map((id) => [id, { score: 1, data }])), total: itemIds.length,
});

/** An answer as the main service gives it: each entry with its photos, comments, reactions, tags, readers and rights. */
function pageBelow(top: number) {
  const ids = times(PAGE, (index) => String(top - index));
  const each = (make: (id: string) => object) => Object.fromEntries(ids.map((id) => [id, make(id)]));
  const childrenOf = (id: string, count: number) => times(count, (index) => `${id}${index + 10}`);
  const all = (count: number) => ids.flatMap((id) => childrenOf(id, count));
  const text = { content: 'Đèn đường trước cổng chợ không sáng từ tối qua.', contentMd: '{}', userId: '130', createdTime: 1 };
  return {
    Entry: records(ids, () => ({ ...text, hasDetail: false, detail: '', detailMd: '{}', extend: '{}', objectType: 2 })),
    HasEntry: { [GROUP]: { ...listOf(ids), items: each((id) => ({ score: Number(id) })), minScore: top - PAGE + 1, maxScore: top } },
    HasPermissions: { [GROUP]: listOf(ids, { permissions: times(20, (index) => `entry.right.${index}`) }) },
    Attachment: records(all(3), (id) => ({ url: `https://files/${id}?v=1`, mime: 'image/png', width: 1200, height: 800 })),
    HasAttachment: each((id) => listOf(childrenOf(id, 3))),
    Comment: records(all(4), () => text),
    HasComment: each((id) => listOf(childrenOf(id, 4))),
    ReactionAll: each(() => listOf(times(5, (index) => String(130 + index)), { type: 1 })),
    ReactionTypes: each(() => listOf(['1', '2'], { total: 3 })),
    HasSeen: each(() => listOf(times(10, (index) => String(130 + index)))),
    HasTag: each(() => listOf(['800001'])),
    User: records(times(10, (index) => String(130 + index)), (id) => ({ fullName: `Người ${id}`, avatar: '' })),
  };
}

let top = 1_000_000;
function answerPage(getType: 'FIRST' | 'OLDER' = 'OLDER') {
  const intent = entryUiAction.getList(GROUP, getType);
  intent.payload = { limit: PAGE, maxscore: top + 1 };
  const answer = objectApi.getList.success(intent, pageBelow(top));
  top -= PAGE;
  return answer;
}

await persistor.restored;
// The pages are made, and their answers read, before the clock runs: what counts is how long the screen stands still.
store.dispatch(answerPage('FIRST'));
while (top > 1_000_000 - ENTRIES) store.dispatch(answerPage());
const rounds = 200;
const answers = times(rounds * 1.1, () => answerPage());
print(`A group with ${ENTRIES} entries`, [
  await time('merging an older page of 12 with all that comes along', () => store.dispatch(answers.shift()!), { rounds, aim: 1 }),
]);
const merged = hasEntrySelector.getItemIds(store.getState(), GROUP).size;
if (merged < ENTRIES + rounds * PAGE) throw new Error(`Only ${merged} entries reached the list`);
process.exit();
