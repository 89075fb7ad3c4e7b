import type { Id } from '../../../base/types';
import { copyText } from '../../../platform/clipboard';
import { showToast } from '../../../platform/toast';

/** Puts the address under which a web site shows an entry on the clipboard. */
export function copyEntryLink(site: string, parentId: Id, entryId: Id) {
  const address = `${site}/newfeed?anncId=${encodeURIComponent(entryId)}&groupId=${encodeURIComponent(parentId)}`;
  return copyText(address).then(() => showToast('Đã sao chép'), () => showToast('Không sao chép được'));
}
