import type { EdgePage } from './paging';
import type { Entity, Store } from './store';

/** Objects by kind and id beside lists by kind and owner: the shape of most answers and posts. */
export type Payload = Record<string, Record<string, unknown>>;

/** The two sorts of members that a posted payload has. */
export type PostedObjects = Record<string, { data?: Record<string, unknown> } & Record<string, unknown>>;
export type PostedLists = Record<string, { itemIds?: string[]; items?: PostedObjects }>;

/** Later parts add to what earlier ones hold. */
export function merge(...parts: (Payload | undefined)[]): Payload {
  const whole: Payload = {};
  for (const part of parts) {
    for (const [kind, records] of Object.entries(part ?? {})) Object.assign((whole[kind] ??= {}), records);
  }
  return whole;
}

/** Long texts are left out: clients ask for those that somebody reads. */
function brief(entity: Entity): Entity {
  const { detail: _detail, detailMd: _detailMd, ...data } = entity.data;
  return data.hasDetail ? { ...entity, data } : entity;
}

export function objects(store: Store, kind: string, ids: string[]): Payload {
  const known = ids.flatMap((id) => {
    const entity = store.get(kind, id);
    return entity ? [[id, brief(entity)] as const] : [];
  });
  return known.length > 0 ? { [kind]: Object.fromEntries(known) } : {};
}

/** A list that comes along with the objects it belongs to. */
export function wholeList(store: Store, kind: string, owner: string, limit = 100): Partial<EdgePage> {
  return store.page(kind, owner, { limit }) ?? { itemIds: [], total: 0 };
}
