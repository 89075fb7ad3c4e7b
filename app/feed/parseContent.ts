import { plainTextOf } from '../richText/document';
import { readStoredText, type StoredText } from '../richText/storedText';

interface Data {
  toObject(): object;
}
interface Written {
  get(member: 'data'): Data;
}

const known = new WeakMap<Data, ReturnType<typeof readStoredText>>();

/** What an entry says, in whichever form it is stored: its beginning, and the whole where there is more. Each is read once. */
export function parseEntryContent(entry: Written) {
  const data = entry.get('data');
  const read = known.get(data) ?? readStoredText(data.toObject() as StoredText);
  known.set(data, read);
  return read;
}

/** The beginning in plain words, for lists that show no more. */
export const plainContent = (entry: Written) => plainTextOf(parseEntryContent(entry).content);

export const parseCommentContent = (comment: Written) => parseEntryContent(comment).content;
