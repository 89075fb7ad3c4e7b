import type { Id, StoreAction } from './types';

/** What the server has called this run's records, by the ids that they had before. */
const serverIds = new Map<Id, Id>();
/** The other way round. */
const firstIds = new Map<Id, Id>();

/** A menu or an editor that was opened before knows the record by its old id. */
export const serverIdOf = (id: Id): Id => serverIds.get(id) ?? id;

export const firstIdOf = (id: Id): Id | undefined => firstIds.get(id);

/**
 * What the rows of a list go by. One that got another name would close its menu under the finger, so that it keeps its
 * first, unless a page has brought the record a second time before the server's answer came.
 */
export const rowKeysOf = (ids: { includes(id: Id): boolean } | undefined) => (id: Id): Id => {
  const firstId = firstIds.get(id);
  return firstId && !ids?.includes(firstId) ? firstId : id;
};

/** The same request, about the id that the server knows. */
export function withServerId(intent: StoreAction): StoreAction {
  const id = serverIdOf(intent.condition.id!);
  return id === intent.condition.id ? intent : { ...intent, condition: { ...intent.condition, id } };
}

export function nameRecord(offlineId: Id, id: Id) {
  // A server that has stored it twice must not get two rows of one key.
  if (!serverIds.has(offlineId)) firstIds.set(id, offlineId);
  serverIds.set(offlineId, id);
}
