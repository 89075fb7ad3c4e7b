import { lazyScreen } from '../../base/components/loading/lazyScreen';
import { Corona } from '../components/Corona';
import { appRoutes } from './routes';
import { createStack } from './stack';
import type { AppRoutes } from './types';

const { Navigator, Screen } = createStack<AppRoutes>();

const screens = appRoutes.map(({ name, load, options, getId }) => ({
  name,
  options,
  getId,
  component: lazyScreen(name, async () => load(await import('../windows'))),
}));

/** Cards over the home screen. Each screen draws its own header. */
export function AppStack() {
  return (
    <Navigator initialRouteName="Corona" screenOptions={{ animation: 'slide_from_right' }}>
      <Screen name="Corona" component={Corona} />
      {screens.map((screen) => <Screen key={screen.name} {...screen} />)}
    </Navigator>
  );
}
