import { startLocalService } from '../local-service';
import { print, time } from './timing';

const MESSAGES = 5000;
const THREADS = 500;

const service = await startLocalService({ port: 0, threads: THREADS, messages: MESSAGES });
Object.assign(globalThis, { localService: { main: service.main, outside: service.outside } });
const { localStore, secretStore } = await import('../app/platform/storage/storage');
const { token, meId } = service.signIn('101');
await Promise.all([secretStore.setItem('token', token), localStore.setItem('meId', meId)]);

const { store, persistor } = await import('../app/store/store');
const { arrived } = await import('../app/base/mqttActions');
const { messageUI, threadUINew, uiAppActions } = await import('../app/messenger/actions');
const { openThreadIds } = await import('../app/messenger/saga/onScreen');
const { threadMessageIdsSelector, userThreadIdsSelector } = await import('../app/messenger/selectors');
const { lifecycle, updateTabFocus } = await import('../app/session/actions');
const { followPhone } = await import('../app/shell/components/followPhone');

const until = async (isTrue: () => boolean) => {
  while (!isTrue()) await new Promise((resolve) => setTimeout(resolve, 10));
};
const idsOf = (threadId: string) => threadMessageIdsSelector.getItemIds(store.getState(), threadId);
const load = (make: (finished: () => void) => Parameters<typeof store.dispatch>[0]) =>
  new Promise<void>((finished) => store.dispatch(make(finished))).then(() => new Promise((merged) => setTimeout(merged, 20)));

await persistor.restored;
followPhone(store);
store.dispatch(lifecycle.start(true) as never);
await until(() => userThreadIdsSelector.getItemIds(store.getState(), meId).size > 0);
await load((finished) => threadUINew.getList(meId, 'OLDER', finished, undefined, { limit: THREADS }));

// The longest conversation of the sample town.
const longest = { id: '', total: 0 };
for (const id of userThreadIdsSelector.getItemIds(store.getState(), meId)) {
  const total = threadMessageIdsSelector.getTotal(store.getState(), id) ?? 0;
  if (total > longest.total) Object.assign(longest, { id, total });
}
const threadId = longest.id;
openThreadIds.push(threadId);
store.dispatch(uiAppActions.ui.updateThreadSelected(threadId));
store.dispatch(updateTabFocus('messenger'));
await load((finished) => messageUI.getList(threadId, 'NEWER', finished, undefined, { limit: 15 }));
while (idsOf(threadId).size < MESSAGES) {
  await load((finished) => messageUI.getList(threadId, 'OLDER', finished, undefined, { limit: 500 }));
}

const message = (id: string) => ({
  method: 'POST' as const,
  parentType: 'thread',
  parentId: threadId,
  edgeType: 'messages',
  topic: 'chat',
  destinationName: 'chat',
  qos: 0,
  body: {
    threadMessageIds: { [threadId]: { itemIds: [id] } },
    messages: { [id]: { data: { id, senderId: '102', content: 'Anh chị xem giúp em hồ sơ này', createdDate: Date.now(), type: 'text' } } },
  },
});

print(`Messenger with ${idsOf(threadId).size} messages in the open conversation and ${userThreadIdsSelector.getItemIds(store.getState(), meId).size} conversations`, [
  await time('from the arriving message to the finished state', async (round) => {
    const id = String(9_000_000_000 + round);
    store.dispatch(arrived(message(id)));
    if (idsOf(threadId).first() !== id) await until(() => idsOf(threadId).first() === id);
  }, { aim: 10 }),
  await time('from sending to the pending message in state', async () => {
    const before = idsOf(threadId).size;
    store.dispatch(messageUI.sendMessage({ threadId, content: 'Đã nhận, cảm ơn chị' }));
    if (idsOf(threadId).size === before) await until(() => idsOf(threadId).size > before);
  }, { rounds: 50, aim: 10 }),
]);
process.exit();
