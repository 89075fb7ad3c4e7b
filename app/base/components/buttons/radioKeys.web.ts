import type { View } from 'react-native';

/** A ref for the view around many choices in rows: it makes them one stop of the Tab key, and arrow keys go from one to the next. */
export const radioKeys = (columns: number) => (around: View | null) => {
  if (!around) return;
  const grid = around as unknown as HTMLElement;
  const choices = [...grid.children] as HTMLElement[];
  const steps: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1, ArrowUp: -columns, ArrowDown: columns };
  const stopAt = (stop: unknown) => choices.forEach((choice) => (choice.tabIndex = choice === stop ? 0 : -1));
  stopAt(grid.querySelector('[aria-checked=true]') ?? choices[0]);
  grid.addEventListener('focusin', ({ target }) => stopAt(target));
  grid.addEventListener('keydown', (event) => {
    const step = steps[event.key];
    if (!step) return;
    event.preventDefault();
    choices[choices.indexOf(event.target as HTMLElement) + step]?.focus();
  });
};
