import { Refusal, type Call, type Route } from '../api';
import { join } from '../groups';
import { lists, type List } from '../lists';
import type { Notices } from '../notices';
import { parsePaging, readPage } from '../paging';
import { merge, objects } from '../payload';
import { isOfficial, mayCollect, mayPost, mayRead, settingsOf } from '../rights';
import type { Store } from '../store';
import { takeIn } from '../takeIn';

/** Every list of the main service: one table, read and added to in one way. */
export function listRoutes(route: Route, store: Store, notices: Notices): void {
  for (const [name, list] of Object.entries(lists)) {
    route('GET', `/:owner/${name}`, (call) => {
      const answer = readList(store, list, call);
      const isOlder = Number(call.query.maxscore) > 0;
      if (name === 'notifies' && !isOlder) notices.looked(call.me);
      if (name === 'entries' && !isOlder) notices.tellUnread(call.me, call.params.owner ?? '', 0);
      return answer;
    });
    if (list.open !== 'nobody') route('POST', `/:owner/${name}`, (call) => addToList(store, notices, list, call));
  }
}

export function readList(store: Store, list: List, { me, params, query, headers }: Call) {
  const owner = params.owner ?? '';
  if (list.isPrivate && owner !== me && !store.list('HasCollection', me).some(({ id }) => id === owner))
    throw new Refusal(403, 'Danh sách riêng của người khác');
  if (!mayRead(store, me, owner)) throw new Refusal(403, 'Chỉ dành cho thành viên');
  const companyId = headers['company-id'] ?? '';
  const items = list.items?.(store, owner, companyId) ?? store.list(list.edge, owner);
  const kept = list.keep ? items.filter((item) => list.keep?.(item, { store, me, query })) : items;
  const page = readPage(kept, parsePaging(query, list.limit));
  if (!page) return undefined;
  const context = { me, owner, companyId, query };
  const beside = list.beside?.(store, page.itemIds, context);
  // Lists of the same kind may come along, such as the replies to comments.
  const same = { [list.edge]: { ...beside?.[list.edge], [list.answerAs ?? owner]: page } };
  return merge(objects(store, list.object, page.itemIds), beside, same);
}

export function addToList(store: Store, notices: Notices, list: List, { me, params, body }: Call) {
  const owner = params.owner ?? '';
  if (!mayAdd(store, list, me, owner)) throw new Refusal(403, 'Không có quyền đăng ở đây');
  if (list.object === 'Comment' && !['Entry', 'Comment', 'HomeEntry'].some((kind) => store.get(kind, owner)))
    throw new Refusal(404, 'Không còn nữa');
  const { receipts, isNew } = takeIn(store, list, owner, me, body ?? {});
  if (!isNew) return receipts;
  for (const { id } of receipts) {
    if (list.object === 'Group') {
      store.unlink('HasGroup', owner, id);
      join(store, id, me, { role: 'admin' });
    }
    if (list.object === 'Tag') hangUnderParent(store, owner, id);
    notices.added(list.object, id);
  }
  return receipts;
}

function mayAdd(store: Store, { object, open }: List, me: string, owner: string): boolean {
  if (!mayRead(store, me, owner)) return false;
  const entry = object === 'Comment' && store.get('Entry', owner);
  if (entry && settingsOf(entry).disableComment === true) return false;
  if (open === 'all') return true;
  if (open === 'owner') return mayCollect(store, me, owner);
  return open === 'group' ? mayPost(store, me, owner) : isOfficial(store, me);
}

function hangUnderParent(store: Store, groupId: string, tagId: string): void {
  const parentId = String(store.get('Tag', tagId)?.data.parentId ?? '-1');
  if (!store.get('Tag', parentId)) return;
  store.unlink('HasTag', groupId, tagId);
  store.link('HasTag', parentId, { id: tagId, score: store.newTime() });
}
