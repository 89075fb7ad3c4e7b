import { Directory, File, Paths } from 'expo-file-system';
import { copyFile, orNothing } from './copyFile';

/** For the file copies. Photos come from folders that the phone empties when it needs the room. */
const folder = new Directory(Paths.document, 'unsent');

/** The client's own ids have only these characters. With others, such as "/", a name could lead out of the folder. */
const copyOf = (id: string) => new File(folder, id.replace(/[^\w-]/g, '_'));

/** Copies a file. The copy outlives the program, until it is deleted. */
export async function makeFileCopy(id: string, uri: string): Promise<void> {
  folder.create({ intermediates: true, idempotent: true });
  const copy = copyOf(id);
  if (copy.exists) return;
  // Not copied to its place directly: if the program ends meanwhile, half a copy would later be taken for the whole file.
  const whole = new File(Paths.cache, `${copy.name}-${Date.now()}`);
  // Another call may have copied the same file meanwhile, as that is done when it is chosen and again when it is sent.
  await orNothing(whole, () => copyFile(uri, whole).then(() => whole.move(copy)));
}

export async function deleteFileCopy(id: string): Promise<void> {
  const copy = copyOf(id);
  if (copy.exists) copy.delete();
}

/** The address to upload a file from: its copy's if the phone has deleted the file, or another app hands it over only as a stream. */
export async function findFile(id: string, uri: string): Promise<string> {
  const copy = copyOf(id);
  return copy.exists && (uri.startsWith('content:') || !new File(uri).exists) ? copy.uri : uri;
}

/** The ids of all files that have a copy, also from earlier runs. */
export const fileCopyIds = async (): Promise<string[]> => (folder.exists ? folder.list().map(({ name }) => name) : []);

/** Where a file copy can be read in this run. */
export const addressOfFileCopy = async (id: string): Promise<string> => copyOf(id).uri;
