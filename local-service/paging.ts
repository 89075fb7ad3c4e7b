/** What a list request says about the part of the list it wants. */
export interface Paging {
  limit: number;
  newerThan?: number;
  olderThan?: number;
  /** Half of the page on either side of this item. */
  around?: string;
}

export interface Scored {
  id: string;
  score: number;
  data?: Record<string, unknown>;
}

export interface EdgePage {
  itemIds: string[];
  items: Record<string, { score: number; data?: Record<string, unknown> }>;
  minScore: number;
  maxScore: number;
  countOlder: number;
  countNewer: number;
  total: number;
  index: number;
}

export const byScore = (a: Scored, b: Scored) => b.score - a.score;

export function parsePaging(query: Record<string, string>, defaultLimit = 15): Paging {
  const limit = Number(query.limit) > 0 ? Math.min(Number(query.limit), 500) : defaultLimit;
  const around = query['message-id'] ?? query['comment-id'];
  if (query.newest === '0' && around) return { limit, around };
  return { limit, newerThan: Number(query.minscore) || undefined, olderThan: Number(query.maxscore) || undefined };
}

/** Reads from a list that runs from the highest score to the lowest. The bounds themselves are left out. */
export function readPage(list: readonly Scored[], paging: Paging): EdgePage | undefined {
  const from = firstIndex(list, paging);
  const page = list.slice(from, from + paging.limit).filter(({ score }) => score > (paging.newerThan ?? -Infinity));
  const [first] = page;
  const last = page.at(-1);
  if (!first || !last) return undefined;
  return {
    itemIds: page.map(({ id }) => id),
    items: Object.fromEntries(page.map(({ id, score, data }) => [id, data ? { score, data } : { score }])),
    minScore: last.score,
    maxScore: first.score,
    countNewer: from,
    countOlder: list.length - from - page.length,
    total: list.length,
    index: from,
  };
}

function firstIndex(list: readonly Scored[], { limit, newerThan, olderThan, around }: Paging): number {
  if (around) {
    const centre = list.findIndex(({ id }) => id === around);
    return centre < 0 ? list.length : Math.max(0, centre - Math.floor(limit / 2));
  }
  if (olderThan !== undefined) return countWhile(list, ({ score }) => score >= olderThan);
  // The newer page must join on to what the client holds, so it ends right above the bound.
  if (newerThan !== undefined) return Math.max(0, countWhile(list, ({ score }) => score > newerThan) - limit);
  return 0;
}

function countWhile(list: readonly Scored[], holds: (item: Scored) => boolean): number {
  const end = list.findIndex((item) => !holds(item));
  return end < 0 ? list.length : end;
}
