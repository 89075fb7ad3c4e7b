import type { RouteProp } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import type { Id } from '../../../../base/types';

/** The screens of the thread list's window. */
export type ThreadListRoutes = {
  ThreadListHover: undefined;
  ThreadSearch: { typeComponent: 'ThreadSearch' };
  CreateGroupScreen: { memberIds?: Id[] } | undefined;
  AddGroupScreen: { memberIds: Id[] };
};

export interface ThreadListProps<Name extends keyof ThreadListRoutes = 'ThreadListHover'> {
  navigation: StackNavigationProp<ThreadListRoutes, Name>;
  route: RouteProp<ThreadListRoutes, Name>;
}
export type ThreadListNavigation = Pick<StackNavigationProp<ThreadListRoutes>, 'navigate'>;
