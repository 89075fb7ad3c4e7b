import type { List } from './lists';
import type { PostedLists, PostedObjects } from './payload';
import type { Store } from './store';

interface Receipt {
  id: string;
  offlineId: string;
  createdDate: number;
}

/**
 * Adds what a client posted to a list: new objects under ids of ours, with their files and tags, or links to known
 * ones. A client that heard no answer posts again, so the same object is only taken in once.
 */
export function takeIn(store: Store, list: List, owner: string, me: string, body: Record<string, unknown>) {
  const created = Object.entries((body[list.object] ?? {}) as PostedObjects);
  const links = (body[list.edge] ?? {}) as PostedLists;
  if (created.length === 0) return { receipts: link(store, list, owner, links[owner]), isNew: false };

  const known = created.flatMap(([offlineId]) => store.receipts.get(offlineId) ?? []) as Receipt[];
  if (known.length > 0) return { receipts: known, isNew: false };
  const receipts = created.map(([offlineId, { data, ...fields }]) => {
    const id = store.newId();
    const createdDate = store.newTime();
    const tags = idsIn(body.HasTag, offlineId);
    store.put(
      list.object,
      id,
      { ...data, id, userId: me, createdTime: createdDate, tagIds: tags },
      { ...fields, parentId: owner },
    );
    for (const tag of tags) store.link('HasTag', id, { id: tag, score: store.newTime() });
    for (const file of idsIn(body.HasAttachment, offlineId)) {
      const record = (body.Attachment as PostedObjects | undefined)?.[file];
      if (record?.data) store.put('Attachment', file, record.data);
      store.link('HasAttachment', id, { id: file, score: -store.newTime() });
    }
    const owners = Object.keys(links).filter((key) => links[key]?.itemIds?.includes(offlineId));
    for (const one of owners.length > 0 ? owners : [owner]) store.link(list.edge, one, { id, score: createdDate });
    const receipt = { id, offlineId, createdDate };
    store.receipts.set(offlineId, receipt);
    return receipt;
  });
  return { receipts, isNew: true };
}

function link(store: Store, { edge }: List, owner: string, links: PostedLists[string] | undefined): Receipt[] {
  return (links?.itemIds ?? []).map((id) => {
    const createdDate = store.newTime();
    store.link(edge, owner, { id, score: createdDate, data: links?.items?.[id]?.data });
    return { id, offlineId: id, createdDate };
  });
}

const idsIn = (lists: unknown, key: string) => (lists as PostedLists | undefined)?.[key]?.itemIds ?? [];
