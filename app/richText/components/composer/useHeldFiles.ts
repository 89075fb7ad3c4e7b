import { useEffect, useRef } from 'react';
import { logFailure } from '../../../base/logFailure';
import { holdFile } from '../../../platform/heldFiles';
import type { EntryFile } from './files';

/** Keeps files from when they are chosen: a post that the page's end cuts off as it is sent would lose them otherwise. */
export function useHeldFiles(files: EntryFile[]) {
  const held = useRef(new Set<string>());
  useEffect(() => {
    for (const { isLocal, data: { id, url } } of files) {
      if (!isLocal || held.current.has(id)) continue;
      held.current.add(id);
      holdFile(id, url).catch((error: unknown) => logFailure('keeping a file', error));
    }
  }, [files]);
}
