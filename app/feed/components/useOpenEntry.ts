import { useNavigation } from '@react-navigation/native';
import { useSelector } from 'react-redux';
import type { Id, RootState } from '../../base/types';
import type { AppNavigation, AppRoutes } from '../../shell/navigation/types';
import { entrySelector } from '../selectors';

/** Opens an entry in full. The user's own has to reach the server first: until then nobody can say anything about it. */
export function useOpenEntry(groupId: Id, entryId: Id, look?: Omit<AppRoutes['FeedDetailScreen'], 'groupId' | 'entryId'>) {
  const navigation = useNavigation<AppNavigation>();
  const isUnsent = useSelector((state: RootState) => entrySelector.isUnsent(state, entryId));
  return () => {
    if (!isUnsent) navigation.navigate('FeedDetailScreen', { groupId, entryId, ...look });
  };
}
