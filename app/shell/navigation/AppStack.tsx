import { createStackNavigator } from '@react-navigation/stack';
import { lazyScreen } from '../../base/components/lazyScreen';
import { Corona } from '../components/Corona';
import { appRoutes } from './routes';
import type { AppRoutes } from './types';

const { Navigator, Screen } = createStackNavigator<AppRoutes>();

const screens = appRoutes.map(({ name, load, options, getId }) => ({
  name,
  options,
  getId,
  component: lazyScreen(name, async () => load(await import('../windows'))),
}));

/** Cards over the home screen. Each screen draws its own header. */
export function AppStack() {
  return (
    <Navigator initialRouteName="Corona" screenOptions={{ headerShown: false, animation: 'slide_from_right', cardStyle: { flex: 1 } }}>
      <Screen name="Corona" component={Corona} />
      {screens.map((screen) => <Screen key={screen.name} {...screen} />)}
    </Navigator>
  );
}
