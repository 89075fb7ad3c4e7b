import { Map, OrderedSet, isMap } from 'immutable';
import { itemIdsOf } from '../base/edgeState';
import { logFailure } from '../base/logFailure';
import { onlyRecords } from '../base/onlyRecords';
import { convert, mergeDeepOverwriteLists, toMap } from '../base/persistent';
import { stateKeys } from '../base/stateKeys';
import type { Id, PersistentMap, RootState } from '../base/types';
import { correctedTimeOf, ownText } from '../feed/corrections/texts';
import { CHOSEN_ALONG } from '../feed/lists';
import { isUnfinished, isUnsent, type Slices } from './unsent';

/** Reads back what an earlier run wrote: one JSON object with a JSON text for each root key. */
export function readPersisted(text: string | null): Slices {
  const texts = parse(text ?? '{}', 'stored state');
  if (typeof texts !== 'object' || texts === null) return {};
  const slices = Object.entries(texts).map(([key, slice]) => [key, readSlice(key, slice)] as const);
  return Object.fromEntries(slices.filter(([, slice]) => slice !== undefined));
}

/** How the messenger's screens look. Every list in it is a set, and what it holds beside them are no records. */
const VIEWS = ['messengerApp', 'uiState'];

function readSlice(key: string, text: unknown) {
  const slice = parse(text as string, `stored ${key}`);
  return VIEWS.includes(key) ? convert(slice, key, true) : convert(onlyRecords(slice), key);
}

/** A broken text costs what it held, not the start. */
function parse(text: string, what: string): unknown {
  try {
    return JSON.parse(text);
  } catch (error) {
    logFailure(what, error);
    return undefined;
  }
}

/** Part of a record or of a list's items, such as who is online: no use without what was there before. */
const isChange = (value: PersistentMap) => !value.has('itemIds') && (value.has('data') || value.has('items'));

/** A page that was read stands, for nothing but what it can't know of; what was merely added goes on top of the rest. */
function joinLists(current: PersistentMap, restored: PersistentMap): PersistentMap {
  const [ids, before] = [itemIdsOf(current), itemIdsOf(restored)];
  const isPage = current.has('searchParams') || Boolean(current.get('maxScore'));
  if (isPage) {
    const unsent = before.filter((id) => isUnsent(id) && !ids.has(id));
    return unsent.isEmpty() ? current : current.set('itemIds', unsent.union(ids));
  }
  const total = Number(restored.get('total') ?? 0) + ids.subtract(before).size;
  const items = mergeDeepOverwriteLists(restored.get('items', Map()), current.get('items', Map()));
  return restored.merge({ itemIds: ids.union(before), items, total });
}

function join(current: PersistentMap, restored: PersistentMap): unknown {
  if (isChange(current)) return mergeDeepOverwriteLists(restored, current);
  return restored.has('itemIds') ? joinLists(current, restored) : current;
}

/**
 * Restoring comes late, when this run has begun to write: what it wrote stands, the rest is as it was.
 * `initial` tells the two apart, and where a value is a container that is looked into.
 */
function restoreOver(initial: unknown, current: unknown, restored: unknown): unknown {
  if (current === initial) return restored;
  if (initial === undefined && OrderedSet.isOrderedSet(restored)) return restored.union(current as OrderedSet<unknown>);
  if (!isMap(current) || !isMap(restored)) return current;
  if (!isMap(initial)) return join(current as PersistentMap, restored as PersistentMap);
  const [before, now] = [initial as PersistentMap, current as PersistentMap];
  return now.withMutations((merged) => {
    (restored as PersistentMap).forEach((value, key) => {
      if (now.has(key) || !before.has(key)) merged.set(key, restoreOver(before.get(key), now.get(key), value));
    });
  });
}

/** Members that are not saved, or that an older version didn't know, begin as in a first run. */
const complete = (initial: unknown, restored: unknown): unknown =>
  isMap(initial) && isMap(restored) ? (initial as PersistentMap).mergeWith(complete, restored as PersistentMap) : restored;

const TEXTS: string[] = [stateKeys.Entry, stateKeys.Comment];

const writtenTime = (text: PersistentMap, key: string, id: Id) => correctedTimeOf(ownText(text, key, id));

/**
 * Of texts whose correction is still to be sent a page that this run has read knows nothing, and of two that were written
 * in different windows the later one counts. Answers whose are taken from the stored state, and whose stand as they are.
 */
function correctedIn(restored: Slices, current: RootState) {
  const [taken, kept]: [Id[], Id[]] = [[], []];
  for (const key of TEXTS) {
    for (const [id, text] of toMap(restored[key]).filter(isUnfinished)) {
      const held = current.getIn([key, id]) as PersistentMap | undefined;
      const isLater = !isUnfinished(held) || writtenTime(text, key, id) > writtenTime(held!, key, id);
      (isLater ? taken : kept).push(id);
    }
  }
  return { taken, kept };
}

export function restoreState(initial: RootState, current: RootState, restored: Slices): RootState {
  const { taken, kept } = correctedIn(restored, current);
  return current.withMutations((state) => {
    for (const [key, value] of Object.entries(restored)) {
      if (!initial.has(key)) continue;
      const before: unknown = initial.get(key);
      const isChosen = CHOSEN_ALONG.includes(key);
      const isOfTexts = isChosen || TEXTS.includes(key);
      const held = isOfTexts ? toMap(current.get(key)).deleteAll(taken) : current.get(key);
      const stored = complete(before, isOfTexts ? toMap(value).deleteAll(kept) : value);
      state.set(key, isChosen ? toMap(stored).merge(held as PersistentMap) : restoreOver(before, held, stored));
    }
  });
}
