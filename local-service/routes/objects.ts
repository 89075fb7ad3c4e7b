import { Refusal, type Call, type Route } from '../api';
import { besideComments, besideEntries, type Companions } from '../companions';
import { merge, objects } from '../payload';
import { mayChange } from '../rights';
import type { Entity, Store } from '../store';

interface Kind {
  object: string;
  /** The lists that lose it when it is deleted. */
  edge: string;
  beside?: Companions;
}

const entry: Kind = { object: 'Entry', edge: 'HasEntry', beside: besideEntries };

/** Served at /{prefix}/{id}. */
const kinds: Record<string, Kind> = {
  user: { object: 'User', edge: 'HasUser' },
  group: { object: 'Group', edge: 'HasGroup' },
  app: { object: 'App', edge: 'HasApps' },
  entries: entry,
  mypage: entry,
  comments: { object: 'Comment', edge: 'HasComment', beside: besideComments },
  notify: { object: 'Notify', edge: 'HasNotify' },
  tag: { object: 'Tag', edge: 'HasTag' },
  collection: { object: 'Collection', edge: 'HasCollection' },
};

/** Every single object of the main service. */
export function objectRoutes(route: Route, store: Store): void {
  for (const [prefix, { object, edge, beside }] of Object.entries(kinds)) {
    const read = ({ me, params: { id = '' }, headers }: Call) => {
      const entity = store.get(object, id);
      if (!entity) return undefined;
      const context = { me, owner: String(entity.parentId ?? id), companyId: headers['company-id'] ?? '' };
      return merge(objects(store, object, [id]), beside?.(store, [id], context));
    };
    const own = ({ me, params: { id = '' } }: Call): Entity => {
      const entity = store.get(object, id);
      if (!entity) throw new Refusal(404, 'Không còn nữa');
      if (!mayChange(store, me, object, entity)) throw new Refusal(403, 'Không có quyền sửa');
      return entity;
    };

    route('GET', `/${prefix}/:id`, read);
    if (object === 'Entry') route('GET', `/${prefix}/:id/detail`, read);
    if (object === 'Group') route('GET', '/:id/groupdetail', read);

    route('PUT', `/${prefix}/:id`, (call) => {
      const entity = own(call);
      const { id, userId } = entity.data;
      // Some clients send the fields alone, some the whole record, some a payload that holds it.
      const change = call.body?.[object]?.[String(id)] ?? call.body ?? {};
      const { data, ...fields } = change.data ? change : { data: change };
      Object.assign(entity, fields, { data: { ...entity.data, ...data, id, ...(userId !== undefined && { userId }) } });
    });
    route('DELETE', `/${prefix}/:id`, (call) => {
      const { data } = own(call);
      store.remove(object, String(data.id));
      store.unlinkEverywhere(edge, String(data.id));
    });
  }
}
