import type { Id } from '../../../../base/types';
import { useOpenEntry } from '../../../../feed/components/useOpenEntry';

/** How notices of the authorities are opened. */
export const useOpenNotice = (groupId: Id, entryId: Id, groupName = 'Thông báo chính quyền', type = 'notify_cd') =>
  useOpenEntry(groupId, entryId, { groupName, type });
