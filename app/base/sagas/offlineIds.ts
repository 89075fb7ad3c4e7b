import { Map, isMap } from 'immutable';
import { isEdgeMap, isObjectMap } from '../addPayloadToState';
import { itemIdsOf } from '../edgeState';
import type { Id, NormalisedPayload, PersistentMap, PostResult } from '../types';

export interface Swap {
  id: Id;
  offlineId: Id;
  time?: number;
}

/** The client's ids that the server replaced. */
export function swapsOf(answer: PostResult): Swap[] {
  return answer.flatMap(({ id, offlineId, createdDate, timestamp }) =>
    offlineId && String(id) !== offlineId ? [{ id: String(id), offlineId, time: createdDate || timestamp }] : [],
  );
}

/** What was sent, as if it had been made under the server's ids. */
export function withServerIds(payload: NormalisedPayload, swaps: Swap[]): NormalisedPayload {
  const swapAll = (value: unknown) => swaps.reduce((result, swap) => swapIn(result, swap), value);
  return Object.fromEntries(Object.entries(payload).map(([key, value]) => [key, swapAll(value)]));
}

function swapIn(value: unknown, swap: Swap): unknown {
  if (!isMap(value)) return value;
  const map = value as PersistentMap;
  if (isObjectMap(map)) return map.has(swap.offlineId) ? renameEntry(map, swap) : map;
  if (!isEdgeMap(map)) return map;
  const { id, offlineId } = swap;
  if (map.has(offlineId)) return map.set(id, map.get(offlineId)).delete(offlineId);
  return map.map((list: PersistentMap) => (itemIdsOf(list).has(offlineId) ? renameInList(list, swap) : list));
}

function renameEntry(map: PersistentMap, { id, offlineId, time }: Swap): PersistentMap {
  const entry = (map.get(offlineId) as PersistentMap).update('data', Map(), (data) => {
    const renamed = (data as PersistentMap).delete('offlineId').set('id', id);
    return time ? renamed.set('createdDate', time).set('timestamp', time) : renamed;
  });
  return map.delete(offlineId).set(id, entry);
}

function renameInList(list: PersistentMap, { id, offlineId }: Swap): PersistentMap {
  const renamed = list.set('itemIds', itemIdsOf(list).delete(offlineId).add(id));
  const item: unknown = list.getIn(['items', offlineId]);
  return item === undefined ? renamed : renamed.setIn(['items', id], item).deleteIn(['items', offlineId]);
}

/** Tells the record's first id in the record itself, by which it can be found if its receipt gets lost. */
export function withFirstId(payload: NormalisedPayload, offlineId: Id): NormalisedPayload {
  const { objectKey } = findOfflineId(payload, offlineId);
  if (!objectKey) return payload;
  return { ...payload, [objectKey]: (payload[objectKey] as PersistentMap).setIn([offlineId, 'data', 'offlineId'], offlineId) };
}

export interface Reference {
  edgeKey: string;
  /** Absent for a list that the new object owns. */
  parentId?: Id;
}

/** Where a payload holds an offline id: the object key, and the lists that name or belong to it. */
export function findOfflineId(payload: NormalisedPayload, offlineId: Id) {
  const slices = Object.entries(payload).filter((slice): slice is [string, PersistentMap] => isMap(slice[1]));
  const objectKey = slices.find(([, map]) => isObjectMap(map) && map.has(offlineId))?.[0];
  const references = slices.filter(([, map]) => isEdgeMap(map)).flatMap(([edgeKey, map]): Reference[] =>
    map.has(offlineId)
      ? [{ edgeKey }]
      : [...map].filter(([, list]) => itemIdsOf(list).has(offlineId)).map(([parentId]) => ({ edgeKey, parentId })),
  );
  return { objectKey, references };
}
