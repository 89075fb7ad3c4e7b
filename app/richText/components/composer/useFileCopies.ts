import { useEffect, useRef } from 'react';
import { logFailure } from '../../../base/logFailure';
import { makeFileCopy } from '../../../platform/deviceFiles/fileCopies';
import type { EntryFile } from './files';

/** Copies files as soon as they are chosen: a post that the page's end cuts off as it is sent would lose them otherwise. */
export function useFileCopies(files: EntryFile[]) {
  const copied = useRef(new Set<string>());
  useEffect(() => {
    for (const { isLocal, data: { id, url } } of files) {
      if (!isLocal || copied.current.has(id)) continue;
      copied.current.add(id);
      makeFileCopy(id, url).catch((error: unknown) => logFailure('copying a file', error));
    }
  }, [files]);
}
