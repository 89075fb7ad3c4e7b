import { List, Map, OrderedMap, OrderedSet, isCollection, isMap } from 'immutable';
import type { NormalisedPayload, PersistentMap } from './types';

/** A newer set takes the place of the older one in every merge, so that rights which were withdrawn go. */
const ORDERED_SET_KEYS = ['groupConfigs', 'permissions'];
/** Maps that are shown in their order, which a plain persistent map forgets. */
const ORDERED_MAP_KEYS = ['attachment'];
const NORMALISED_KEYS = ['data', 'itemIds', 'items'];
/** People and groups are searched and sorted by these: a single one that is no text would end that for all. */
const NAME_KEYS = ['fullName', 'account', 'name'];
/** No writer nests so deep. Anything far deeper would overflow whoever merges, compares or saves it. */
const DEEPEST = 200;

/**
 * Turns a decoded body into persistent collections. The members of a normalised payload are converted one by one,
 * in a plain record unless `asMap` asks for a map; lists below the `setKeys` become ordered sets at any depth.
 * An answer that is a bare status passes through.
 */
export function toPersistent(body: unknown, setKeys: string[] = [], asMap = false): unknown {
  if (isRecord(body) && body.status) return body;
  if (!isNormalisedPayload(body)) return convert(body);
  const members = Object.entries(body).map(
    ([key, value]) => [key, convert(value, key, setKeys.includes(key))] as const,
  );
  return asMap ? Map(members) : Object.fromEntries(members);
}

/** Converts all that is in it, down to where nothing sensible lies; `allSets` makes every list an ordered set. */
export function convert(value: unknown, key = '', allSets = false, depth = 0): unknown {
  if (typeof value !== 'object' || value === null) return convertSingle(value, key);
  if (isCollection(value)) return value;
  if (NAME_KEYS.includes(key)) return '';
  if (Array.isArray(value)) {
    const items = depth < DEEPEST ? value.map((item) => convert(item, undefined, allSets, depth + 1)) : [];
    if (key === 'itemIds') return OrderedSet(items.filter((id) => !isCollection(id)));
    return allSets || ORDERED_SET_KEYS.includes(key) ? OrderedSet(items) : List(items);
  }
  if (key === 'itemIds') return OrderedSet();
  // Filled in place, as all answers come this way: made from a list of members, a map takes twice as long.
  const members = (ORDERED_MAP_KEYS.includes(key) ? OrderedMap<string, unknown>() : Map<string, unknown>()).asMutable();
  const names = depth < DEEPEST ? Object.keys(value) : [];
  for (const name of names) members.set(name, convert((value as Record<string, unknown>)[name], name, allSets, depth + 1));
  return members.asImmutable();
}

/** Servers write an empty list as null, too. Anything else in a list's place is read alike. */
function convertSingle(value: unknown, key: string) {
  if (key === 'itemIds') return OrderedSet();
  if (key === 'items') return Map();
  const isName = typeof value !== 'string' && value !== null && value !== undefined && NAME_KEYS.includes(key);
  return isName ? String(value) : value;
}

/** A record as a map, where nothing may come in its place. */
export const toMap = (value: unknown) => (convert(value) ?? Map()) as PersistentMap;

/** Whether a body holds records and lists under root keys; only its two upper levels are looked at. */
export function isNormalisedPayload(body: unknown): body is NormalisedPayload {
  return membersOf(body).some(holdsRecords);
}

export const holdsRecords = (slice: unknown) =>
  membersOf(slice).some((entry) => NORMALISED_KEYS.some((key) => hasMember(entry, key)));

function membersOf(value: unknown): unknown[] {
  if (isMap(value)) return value.valueSeq().toArray();
  if (Array.isArray(value)) return value;
  return isRecord(value) ? Object.values(value) : [];
}

function hasMember(value: unknown, key: string): boolean {
  return isMap(value) ? value.has(key) : isRecord(value) && key in value;
}

export function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null && !Array.isArray(value) && !isCollection(value);
}

type Merge = (current: unknown, incoming: unknown) => unknown;

/** Maps are merged key by key, everything else is replaced; lists would otherwise grow with every refetch. */
export const mergeDeepOverwriteLists: Merge = (current, incoming) =>
  isMap(current) && isMap(incoming)
    ? mergeMaps(current as PersistentMap, incoming as PersistentMap, mergeDeepOverwriteLists)
    : incoming;

/** As above, but lists are merged index by index. */
export const mergeDeep: Merge = (current, incoming) => {
  if (isMap(current) && isMap(incoming)) return mergeMaps(current as PersistentMap, incoming as PersistentMap, mergeDeep);
  if (List.isList(current) && List.isList(incoming)) {
    return incoming.reduce(
      (merged: List<unknown>, item, index) => merged.set(index, isMap(merged.get(index)) ? mergeDeep(merged.get(index), item) : item),
      current,
    );
  }
  return incoming;
};

function mergeMaps(current: PersistentMap, incoming: PersistentMap, merge: Merge): PersistentMap {
  return current.withMutations((merged) => {
    incoming.forEach((value, key) => {
      merged.set(key, merged.has(key) ? merge(merged.get(key), value) : value);
    });
  });
}
