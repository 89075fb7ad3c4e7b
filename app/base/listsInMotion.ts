/** Root keys of lists that may have changed by the time of an answer. */
interface ListsInMotion {
  /** Answers bring them along, and people change them with each tap. */
  tapped: string[];
  /** They hold what was chosen along with a text, and stands or goes as a whole. */
  chosenAlong: string[];
  /** They begin with what the user has just written; by them, where that is. */
  written: Record<string, string>;
}

/** Told by the features that have such lists. */
export let listsInMotion: ListsInMotion = { tapped: [], chosenAlong: [], written: {} };
export const tellOfLists = (lists: ListsInMotion) => void (listsInMotion = lists);
