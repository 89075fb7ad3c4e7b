import { log } from './log';

const PAUSE = 3_000;

/** Loads a part of the program, and tries again until it is there: on a weak network it may fail, and nobody could ask for it anew. */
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
