/** Tells once when nothing has moved for `patience` milliseconds, unless it has ended before. */
export function awaitSilence(patience: number, onSilence: () => void) {
  let timer = setTimeout(onSilence, patience);
  const end = () => clearTimeout(timer);
  return {
    moved() {
      end();
      timer = setTimeout(onSilence, patience);
    },
    end,
  };
}
