import { createStackNavigator } from '@react-navigation/stack';
import { RNMdqMbHover } from '../../../platform/hostEvents';
import { CreateGroupScreen } from '../../../shell/components/createGroup/CreateGroupScreen';
import { mainAppWrapper } from '../../../shell/components/mainAppWrapper';
import { NavigationTree } from '../../../shell/navigation/NavigationTree';
import { UnbuiltScreen } from '../../../shell/navigation/UnbuiltScreen';
import type { ThreadListProps, ThreadListRoutes } from '../thread/list/routes';
import { ThreadListScreen } from '../thread/list/ThreadListScreen';

const { Navigator, Screen } = createStackNavigator<ThreadListRoutes>();

const ThreadListHover = mainAppWrapper(({ navigation }: ThreadListProps) => (
  <ThreadListScreen navigation={navigation} onPress={RNMdqMbHover.open} />
));

/** The window with the user's conversations; each opens in a window of its own. */
export const ThreadListFrameLayout = () => (
  <NavigationTree>
    <Navigator screenOptions={{ headerShown: false, cardStyle: { flex: 1 } }}>
      <Screen name="ThreadListHover" component={ThreadListHover} />
      <Screen name="CreateGroupScreen" component={CreateGroupScreen} />
      <Screen name="DepartmentScreen">{({ navigation }) => <UnbuiltScreen title="Phân cấp" navigation={navigation} />}</Screen>
    </Navigator>
  </NavigationTree>
);
