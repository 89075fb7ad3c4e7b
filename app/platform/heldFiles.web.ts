import { createStore, del, get, keys, promisifyRequest } from 'idb-keyval';
import { openedAs } from './openedAs';

const store = createStore(`unsent${openedAs}`, 'files');

export async function holdFile(id: string, uri: string) {
  const file = await (await fetch(uri)).blob();
  await store('readwrite', (files) => {
    files.put(file, id);
    // At once: a page that is being left would not live to see it happen by itself.
    files.transaction.commit();
    return promisifyRequest(files.transaction);
  });
}

export const releaseFile = (id: string) => del(id, store);

/** Somebody may still have the address that a file had in the run before. */
export const findFile = (id: string, uri: string) => fetch(uri).then(() => uri, () => addressOfHeld(id)).catch(() => uri);

export const heldFiles = () => keys<string>(store);

/** The addresses of files are good for one run. */
export const addressOfHeld = async (id: string) => URL.createObjectURL((await get<Blob>(id, store))!);
