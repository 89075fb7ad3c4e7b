interface Turn {
  /** Tells whether the one before has found no network. */
  begins: Promise<boolean>;
  end: (isOffline?: boolean) => void;
}

/** By queue: when everything that waits there has had its turn. */
const lastTurns = new Map<string, Promise<boolean>>();

/** What stands in one queue goes out one after the other: on a weak network it could otherwise arrive in any order. */
export function takeTurn(queue: string): Turn {
  const begins = lastTurns.get(queue) ?? Promise.resolve(false);
  let end = (_isOffline?: boolean) => {};
  const isOver = new Promise<boolean>((resolve) => (end = (isOffline = false) => resolve(isOffline)));
  const last = begins.then(() => isOver);
  lastTurns.set(queue, last);
  void last.then(() => lastTurns.get(queue) === last && lastTurns.delete(queue));
  return { begins, end };
}
