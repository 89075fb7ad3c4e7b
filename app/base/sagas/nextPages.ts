import type { PersistentMap, ResultAction } from '../types';

// A server may give less at once than is asked for, and where there is no more, it may give the same page again. So whoever wants
// all of a list asks on as long as each page gets further than the one before.

/** Whether newer items may follow a page of newer ones. */
export function mayHaveNewer({ payload, original }: Pick<ResultAction, 'payload' | 'original'>): boolean {
  const { mainStateKey, parentId } = original.condition;
  // The resource has written there where the page began.
  const { minscore } = (original.payload ?? {}) as { minscore?: number };
  const lists = (payload as Record<string, PersistentMap | undefined> | undefined)?.[mainStateKey!];
  return Number(lists?.getIn([parentId, 'maxScore']) ?? 0) > Number(minscore ?? 0);
}

/** Where the next older page begins; nowhere if this one, which began at `start`, got no further. */
export function nextStart(page: PersistentMap | undefined, start = Infinity): number | undefined {
  const end = page?.get('minScore') as number | undefined;
  return end && end < start ? end : undefined;
}
