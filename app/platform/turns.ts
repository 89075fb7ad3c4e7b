interface Turn {
  /** Resolves when it is this one's turn, and tells whether the one before has found no network. */
  begins: Promise<boolean>;
  end: (isOffline?: boolean) => void;
}

/** By queue: when everything that waits there has had its turn. */
const lastTurns = new Map<unknown, Promise<boolean>>();

/** What stands in one queue goes one after the other: on a weak network, say, it could otherwise arrive in any order. */
export function takeTurn(queue: unknown): Turn {
  const begins = lastTurns.get(queue) ?? Promise.resolve(false);
  let end = (_isOffline?: boolean) => {};
  const isOver = new Promise<boolean>((resolve) => (end = (isOffline = false) => resolve(isOffline)));
  const last = begins.then(() => isOver);
  lastTurns.set(queue, last);
  void last.then(() => lastTurns.get(queue) === last && lastTurns.delete(queue));
  return { begins, end };
}

/** After so many milliseconds of `patience` the next one no longer waits. */
export async function inTurn<Result>(queue: unknown, operation: () => Promise<Result>, patience?: number): Promise<Result> {
  const { begins, end } = takeTurn(queue);
  try {
    await begins;
    if (patience) setTimeout(end, patience);
    return await operation();
  } finally {
    end();
  }
}

/** People seldom think longer about a question: its answer has got lost, as when the phone took its screen away. */
const PATIENCE_WITH_ANSWERS = 20_000;

/** Phones show one question for a permission at a time: when another comes, whoever asked the one before never hears of it. */
export const askInTurn = <Answer>(ask: () => Promise<Answer>) => inTurn(askInTurn, ask, PATIENCE_WITH_ANSWERS);
