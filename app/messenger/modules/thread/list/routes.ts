import type { RouteProp } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import type { Id } from '../../../../base/types';

/** A group that is to be made. Its name is held where its people are chosen, as one goes back there for more. */
export interface GroupDraft {
  memberIds: Id[];
  givenName: string;
  onRename: (name: string) => void;
}

/** The screens of the thread list's window. */
export type ThreadListRoutes = {
  ThreadListHover: undefined;
  ThreadSearch: { typeComponent: 'ThreadSearch' };
  CreateGroupScreen: { memberIds?: Id[] } | undefined;
  AddGroupScreen: GroupDraft;
};

export interface ThreadListProps<Name extends keyof ThreadListRoutes = 'ThreadListHover'> {
  navigation: StackNavigationProp<ThreadListRoutes, Name>;
  route: RouteProp<ThreadListRoutes, Name>;
}
export type ThreadListNavigation = Pick<StackNavigationProp<ThreadListRoutes>, 'navigate'>;
