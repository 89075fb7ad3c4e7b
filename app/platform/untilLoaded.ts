import { log } from './log';

const PAUSE = 3_000;

/** For parts of the program that nobody could ask for again: a weak network may refuse one of them. */
export async function untilLoaded<Part>(load: () => Promise<Part>): Promise<Part> {
  for (;;) {
    try {
      return await load();
    } catch (error) {
      log.warn('A part of the program could not be fetched', { type: (error as Error).name });
      await new Promise((resolve) => setTimeout(resolve, PAUSE));
    }
  }
}
