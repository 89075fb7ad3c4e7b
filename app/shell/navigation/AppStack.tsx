import { createStackNavigator } from '@react-navigation/stack';
import { lazyScreen } from '../../base/components/lazyScreen';
import { Corona } from '../components/Corona';
import { appRoutes } from './routes';
import type { AppRoutes, ScreenProps } from './types';
import { UnbuiltScreen } from './UnbuiltScreen';

const { Navigator, Screen } = createStackNavigator<AppRoutes>();

const screens = appRoutes.map(({ name, title, load, options, getId }) => ({
  name,
  options,
  getId,
  component: load
    ? lazyScreen(name, async () => load(await import('../windows')))
    : ({ navigation }: ScreenProps) => <UnbuiltScreen title={title} navigation={navigation} />,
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
