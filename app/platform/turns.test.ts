import { afterEach, expect, it, vi } from 'vitest';
import { askInTurn } from './turns';

afterEach(() => void vi.useRealTimers());

it('asks one question after the other, and goes on when an answer never comes', async () => {
  vi.useFakeTimers();
  const asked: string[] = [];
  const answers: (() => void)[] = [];
  const ask = (question: string) => askInTurn(() => {
    asked.push(question);
    return new Promise<string>((resolve) => answers.push(() => resolve(question)));
  });
  const first = ask('first');
  void ask('second');
  await vi.advanceTimersByTimeAsync(5000);
  expect(asked).toEqual(['first']);
  await vi.advanceTimersByTimeAsync(60_000);
  expect(asked).toEqual(['first', 'second']);
  // Whoever asked may still hear of it.
  answers[0]!();
  expect(await first).toBe('first');
});
