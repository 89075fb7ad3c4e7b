import type { Id, StoreAction } from './types';

/** What the server has called this run's records, by the ids that they had before. */
const serverIds = new Map<Id, Id>();
/** By the ids of records that somebody deleted before the server had named them. */
const deletions = new Map<Id, StoreAction>();

/** A menu or an editor that was opened before knows the record by its old id. */
export const serverIdOf = (id: Id): Id => serverIds.get(id) ?? id;

/** The same request, about the id that the server knows. */
export function withServerId(intent: StoreAction): StoreAction {
  const id = serverIdOf(intent.condition.id!);
  return id === intent.condition.id ? intent : { ...intent, condition: { ...intent.condition, id } };
}

/** The record may be on its way, or even stored: its deletion waits for the server's id. */
export const deleteOnceNamed = (deletion: StoreAction) => void deletions.set(deletion.condition.id!, deletion);

/** That a record is missing from state doesn't tell: lists are trimmed. */
export const isDeleted = (offlineId: Id | undefined) => deletions.has(offlineId ?? '');

/** Answers the deletion that has waited for this, if there is one. */
export function nameRecord(offlineId: Id, id: Id): StoreAction | undefined {
  serverIds.set(offlineId, id);
  return deletions.get(offlineId);
}
