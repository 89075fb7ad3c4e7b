import { useMemo, useRef } from 'react';
import { CheckAuth } from '../components/CheckAuth';
import { mainAppWrapper } from '../components/mainAppWrapper';
import { AppStack } from './AppStack';
import { createLinking, useLinks } from './deepLinks';
import { useEditedEntry } from './editedEntry';
import { NavigationTree, type TreeRef } from './NavigationTree';
import { createSwitchNavigator } from './switchNavigator';

/** `isFirst`: the start screen has just signed in, so there is nothing to renew. */
export type MainBranches = { CheckAuth: undefined; App: { isFirst?: boolean } | undefined };

const { Navigator, Screen } = createSwitchNavigator<MainBranches>();
const App = mainAppWrapper(AppStack);

export function MainNavigator({ uriPrefix }: { uriPrefix: string }) {
  const tree: TreeRef = useRef(null);
  const linking = useMemo(() => createLinking(tree, uriPrefix), [uriPrefix]);
  useLinks(tree, uriPrefix);
  useEditedEntry(tree);
  return (
    <NavigationTree tree={tree} linking={linking}>
      <Navigator initialRouteName="CheckAuth">
        <Screen name="App" component={App} />
        <Screen name="CheckAuth" component={CheckAuth} />
      </Navigator>
    </NavigationTree>
  );
}
