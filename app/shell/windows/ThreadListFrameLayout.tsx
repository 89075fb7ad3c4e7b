import type { Id } from '../../base/types';
import { AddGroupScreen } from '../../messenger/modules/thread/list/AddGroupScreen';
import type { ThreadListProps, ThreadListRoutes } from '../../messenger/modules/thread/list/routes';
import { ThreadListScreen } from '../../messenger/modules/thread/list/ThreadListScreen';
import { ThreadSearch } from '../../messenger/modules/thread/share/ThreadSearch';
import { MainSetLibModule, RNMdqMbHover } from '../../platform/host/hostEvents';
import { CreateGroupScreen } from '../components/createGroup/CreateGroupScreen';
import { NavigationTree } from '../navigation/NavigationTree';
import { createStack } from '../navigation/stack';

const { Navigator, Screen } = createStack<ThreadListRoutes>();

const ThreadListHover = ({ navigation }: ThreadListProps) => (
  <ThreadListScreen navigation={navigation} onPress={RNMdqMbHover.open} onClose={MainSetLibModule.stopWindow} />
);

/** Leaves the list as what one comes back to. */
const openFrom = (navigation: { popToTop: () => void }) => (threadId: Id) => {
  navigation.popToTop();
  RNMdqMbHover.open(threadId);
};

/** The window with the user's conversations; each opens in a window of its own. */
export const ThreadListFrameLayout = () => (
  <NavigationTree>
    <Navigator>
      <Screen name="ThreadListHover" component={ThreadListHover} />
      <Screen name="ThreadSearch">
        {({ navigation }) => <ThreadSearch onBack={navigation.goBack} onPress={openFrom(navigation)} />}
      </Screen>
      <Screen name="CreateGroupScreen" component={CreateGroupScreen} />
      <Screen name="AddGroupScreen">
        {({ navigation, route }) => <AddGroupScreen {...route.params} navigation={navigation} onCreate={openFrom(navigation)} />}
      </Screen>
    </Navigator>
  </NavigationTree>
);
