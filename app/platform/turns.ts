/** Begins each operation when the one before it has ended, however that went. */
export function createTurns() {
  let last: Promise<unknown> = Promise.resolve();
  return <Result>(operation: () => Promise<Result>): Promise<Result> => {
    const result = last.then(operation);
    last = result.catch(() => undefined);
    return result;
  };
}

/** Phones show one question for a permission at a time: when another comes, whoever asked the one before never hears of it. */
export const askInTurn = createTurns();
