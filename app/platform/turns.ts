interface Turn {
  /** Tells whether the one before has found no network. */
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

export async function inTurn<Result>(queue: unknown, operation: () => Promise<Result>): Promise<Result> {
  const { begins, end } = takeTurn(queue);
  try {
    await begins;
    return await operation();
  } finally {
    end();
  }
}

/** Phones show one question for a permission at a time: when another comes, whoever asked the one before never hears of it. */
export const askInTurn = <Answer>(ask: () => Promise<Answer>) => inTurn(askInTurn, ask);
