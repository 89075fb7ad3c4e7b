import { useDispatch } from 'react-redux';
import { lifecycle } from '../../session/actions';
import { SignInStack } from '../components/shareSignIn/SignInStack';
import type { ScreenProps } from '../navigation/types';

/** The anonymous citizen becomes somebody: the app then starts anew as that person. */
export function Auth({ navigation, route }: ScreenProps<'Auth'>) {
  const dispatch = useDispatch();
  return <SignInStack onReady={() => dispatch(lifecycle.startAnew())} onBack={route.params?.header ? navigation.goBack : undefined} />;
}
