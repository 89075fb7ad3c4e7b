import { useNavigation } from '@react-navigation/native';
import type { Id } from '../../../../base/types';
import type { AppNavigation } from '../../../../shell/navigation/types';

/** How notices of the authorities are opened. */
export function useOpenNotice(groupId: Id, entryId: Id, groupName = 'Thông báo chính quyền', type = 'notify_cd') {
  const navigation = useNavigation<AppNavigation>();
  return () => navigation.navigate('FeedDetailScreen', { groupId, entryId, groupName, type });
}
