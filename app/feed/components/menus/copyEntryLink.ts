import { copyAndTell } from '../../../base/copyAndTell';
import type { Id } from '../../../base/types';

/** Puts the address under which a web site shows an entry on the clipboard. */
export function copyEntryLink(site: string, parentId: Id, entryId: Id) {
  const address = `${site}/newfeed?anncId=${encodeURIComponent(entryId)}&groupId=${encodeURIComponent(parentId)}`;
  return copyAndTell(address);
}
