import { toPersistent } from '../app/base/persistent';
import { edgeActions } from '../app/base/edgeActions';
import { objectActions } from '../app/base/objectState';
import { persistor, store } from '../app/store/store';
import { print, time } from './timing';

const THREADS = 500;
const MESSAGES = 100;

const message = (id: string) => ({
  version: 1,
  data: { id, offlineId: id, senderId: '101', content: `Nội dung tin nhắn ${id}`, createdDate: 1_700_000_000_000 + Number(id), type: 'text' },
});

/** A page of a conversation, as the messenger service answers. */
function page(thread: number, from: number, count: number) {
  const ids = Array.from({ length: count }, (_, index) => String(thread * 100_000 + from + index));
  return toPersistent({
    threadMessageIds: {
      [`cid.${thread}`]: { itemIds: ids, items: Object.fromEntries(ids.map((id) => [id, { score: Number(id) }])), minScore: 1, maxScore: 9 },
    },
    messages: Object.fromEntries(ids.map((id) => [id, message(id)])),
  }) as Record<string, unknown>;
}

function merge(payload: Record<string, unknown>, getType: 'OLDER' | 'NEWER', actionType: 'GET_LIST' | 'POST') {
  store.dispatch(objectActions.addList(payload.messages, 'messages'));
  store.dispatch(edgeActions.addList(getType, actionType, payload.threadMessageIds, 'threadMessageIds', [], 'threadMessageIds'));
}

await persistor.restored;
for (let thread = 0; thread < THREADS; thread++) merge(page(thread, 0, MESSAGES), 'OLDER', 'GET_LIST');
await persistor.flush();

const open = 250;
print(`Data layer with ${THREADS * MESSAGES} messages in ${THREADS} conversations`, [
  await time('merging a page of 15', (round) => merge(page(open, 1000 + round * 15, 15), 'OLDER', 'GET_LIST'), { aim: 1 }),
  await time('one new message', (round) => merge(page(open + 1, 50_000 + round, 1), 'NEWER', 'POST'), { aim: 1 }),
  await time('one read mark', (round) => store.dispatch(edgeActions.patch('cid.7', '101', { lastRead: round }, 'threadUserIds')), { aim: 1 }),
  await time('an action that concerns nobody', () => store.dispatch({ type: 'NOBODY', payload: {}, original: null, condition: {}, timestamp: 0 }), { aim: 1 }),
  await time('a flush after one change', (round) => {
    store.dispatch(edgeActions.patch('cid.7', '101', { lastRead: round }, 'threadUserIds'));
    return persistor.flush();
  }, { rounds: 30 }),
]);
process.exit();
