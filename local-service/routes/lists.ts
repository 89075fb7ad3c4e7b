import { Refusal, type Call, type Route } from '../api';
import { lists, SHARED, type List } from '../lists';
import type { Notices } from '../notices';
import { parsePaging, type Scored } from '../paging';
import { merge, objects } from '../payload';
import { isOfficial, mayPost } from '../rights';
import type { Store } from '../store';
import { takeIn } from '../takeIn';

/** Every list of the main service: one table, read and added to in one way. */
export function listRoutes(route: Route, store: Store, notices: Notices): void {
  for (const [name, list] of Object.entries(lists)) {
    route('GET', `/:owner/${name}`, (call) => read(store, list, call));
    if (list.open === 'nobody') continue;
    route('POST', `/:owner/${name}`, (call) => {
      const owner = call.params.owner ?? '';
      if (!mayAdd(store, list, call.me, owner)) throw new Refusal(403, 'Không có quyền đăng ở đây');
      const { receipts, isNew } = takeIn(store, list, owner, call.me, call.body ?? {});
      if (isNew) for (const { id } of receipts) notices.added(list.object, owner, id, call.me);
      return receipts;
    });
  }
}

function read(store: Store, list: List, { me, params, query, headers }: Call) {
  const owner = params.owner ?? '';
  if (list.isPrivate && owner !== me) throw new Refusal(403, 'Danh sách riêng của người khác');
  const keep = list.keep && ((item: Scored) => list.keep?.(item, { store, me, query }) ?? true);
  const page = store.page(list.edge, list.isShared ? SHARED : owner, parsePaging(query, list.limit), keep);
  if (!page) return undefined;
  const context = { me, owner, companyId: headers['company-id'] ?? '' };
  return merge(
    { [list.edge]: { [list.answerAs ?? owner]: page } },
    objects(store, list.object, page.itemIds),
    list.beside?.(store, page.itemIds, context),
  );
}

function mayAdd(store: Store, { open }: List, me: string, owner: string): boolean {
  if (open === 'all') return true;
  if (open === 'owner' && owner === me) return true;
  return open === 'group' ? mayPost(store, me, owner) : isOfficial(store, me);
}
