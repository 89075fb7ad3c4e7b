import { generateUUID } from '../base/generateUUID';
import type { Id } from '../base/types';

interface Chosen {
  /** Where it lies on this phone. */
  url: string;
  mime: string;
}

/**
 * A file that was chosen here, and is still to be uploaded. Only `isLocal` says so: the ids and addresses of others' files
 * are theirs to choose, so what comes from outside loses this mark in `base/onlyRecords` and `base/parseJson`.
 */
export const localFile = <Data extends Chosen>(data: Data) => ({ isLocal: true, data: { id: generateUUID() as Id, ...data } });

/** The same for several, as a message's attachments, in the order in which they were chosen. */
export const localFiles = <Data extends Chosen>(chosen: Data[]) =>
  Object.fromEntries(chosen.map(localFile).map((file) => [file.data.id, file]));
