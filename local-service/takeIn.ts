import type { List } from './lists';
import type { PostedLists, PostedObjects } from './payload';
import type { Store } from './store';

interface Receipt {
  id: string;
  offlineId: string;
  createdDate: number;
}

type Body = Record<string, unknown>;

/**
 * Adds what a client posted to a list: new objects under ids of ours, with their files and tags, or links to known
 * ones. A client that heard no answer posts again, so the same object is only taken in once.
 */
export function takeIn(store: Store, list: List, owner: string, me: string, body: Body) {
  const created = Object.entries((body[list.object] ?? {}) as PostedObjects);
  const links = Object.values((body[list.edge] ?? {}) as PostedLists);
  if (created.length === 0)
    return { receipts: links.flatMap((posted) => link(store, list, owner, posted)), isNew: false };

  // One entry may go to several groups, each with an id of its own here.
  const nameOf = (offlineId: string) => `${owner} ${offlineId}`;
  const known = created.flatMap(([offlineId]) => store.receipts.get(nameOf(offlineId)) ?? []) as Receipt[];
  if (known.length > 0) return { receipts: known, isNew: false };
  const receipts = created.map(([offlineId, { data, ...fields }]) => {
    const id = store.newId();
    const createdDate = store.newTime();
    store.put(list.object, id, { ...data, id, userId: me, createdTime: createdDate }, { ...fields, parentId: owner });
    takeCompanions(store, id, offlineId, body);
    const said = links.map(({ items }) => items?.[offlineId]?.data).find(Boolean);
    store.link(list.edge, owner, { id, score: createdDate, data: said });
    const receipt = { id, offlineId, createdDate };
    store.receipts.set(nameOf(offlineId), receipt);
    return receipt;
  });
  return { receipts, isNew: true };
}

/** Files and tags, in the order in which the client lists them under `key`. They replace those from before. */
export function takeCompanions(store: Store, id: string, key: string, body: Body): void {
  for (const kind of ['HasTag', 'HasAttachment']) {
    const posted = (body[kind] as PostedLists | undefined)?.[key]?.itemIds;
    if (!posted) continue;
    for (const known of store.list(kind, id)) store.unlink(kind, id, known.id);
    posted.forEach((one, index) => store.link(kind, id, { id: one, score: -index }));
  }
  for (const [file, { data }] of Object.entries((body.Attachment ?? {}) as PostedObjects)) {
    if (data && !store.get('Attachment', file)) store.put('Attachment', file, data);
  }
}

function link(store: Store, { edge }: List, owner: string, { itemIds = [], items }: PostedLists[string]): Receipt[] {
  return itemIds.map((id) => {
    const createdDate = store.newTime();
    store.link(edge, owner, { id, score: createdDate, data: items?.[id]?.data });
    return { id, offlineId: id, createdDate };
  });
}
