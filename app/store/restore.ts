import { Map, isMap } from 'immutable';
import { itemIdsOf } from '../base/edgeState';
import { logFailure } from '../base/logFailure';
import { onlyRecords } from '../base/onlyRecords';
import { convert, toMap } from '../base/persistent';
import { stateKeys } from '../base/stateKeys';
import type { Id, PersistentMap, RootState } from '../base/types';
import { correctedTimeOf, ownText } from '../feed/corrections/texts';
import { CHOSEN_ALONG } from '../feed/lists';
import { hasUnsentStatus, isUnsentId, type Slices } from './unsent';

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

/** Members that are not saved, or that an older version didn't know, stay as they begin. */
const complete = (initial: unknown, restored: unknown): unknown =>
  isMap(initial) && isMap(restored) ? (initial as PersistentMap).mergeWith(complete, restored as PersistentMap) : restored;

/** Puts an earlier run's state in the place of one that nobody has written to yet. */
export const restoreState = (state: RootState, slices: Slices): RootState =>
  state.mergeWith(complete, Map(slices).filter((_, key) => state.has(key)));

/** What is held stands, and lists get what is unsent. A page that came along with its record has older things besides. */
function join(held: unknown, unsent: unknown): unknown {
  if (!isMap(held) || !isMap(unsent) || !unsent.has('itemIds')) return held;
  const [ids, listed] = [itemIdsOf(held as PersistentMap), itemIdsOf(unsent as PersistentMap)];
  const added = (unsent.has('maxScore') ? listed.filter(isUnsentId) : listed).subtract(ids);
  return held.merge({ itemIds: added.union(ids), total: Number(held.get('total') ?? 0) + added.size });
}

const TEXTS: string[] = [stateKeys.Entry, stateKeys.Comment];
const BY_TEXT = [...TEXTS, ...CHOSEN_ALONG];

const writtenTime = (text: PersistentMap, key: string, id: Id) => correctedTimeOf(ownText(text, key, id));

/** Of two corrections of one text, written in different windows, the later one counts: which are taken over, and which are not. */
function correctedIn(unsent: Slices, state: Slices) {
  const [taken, outdated]: [Id[], Id[]] = [[], []];
  for (const key of TEXTS) {
    for (const [id, text] of toMap(unsent[key]).filter(hasUnsentStatus)) {
      const held = toMap(state[key]).get(id) as PersistentMap | undefined;
      const isLater = !hasUnsentStatus(held) || writtenTime(text, key, id) > writtenTime(held!, key, id);
      (isLater ? taken : outdated).push(id);
    }
  }
  return { taken, outdated };
}

/** Adds what is unsent of a closed window. A correction comes with what was chosen along with its text. */
export function addUnsent(state: Slices, unsent: Slices): Slices {
  const { taken, outdated } = correctedIn(unsent, state);
  const joined = Object.entries(unsent).map(([key, slice]) => {
    const without = (ids: Id[], value: unknown) => (BY_TEXT.includes(key) ? toMap(value).deleteAll(ids) : toMap(value));
    return [key, without(taken, state[key]).mergeWith(join, without(outdated, slice))] as const;
  });
  return { ...state, ...Object.fromEntries(joined) };
}
