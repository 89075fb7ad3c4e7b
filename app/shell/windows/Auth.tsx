import { SignInStack } from '../components/shareSignIn/SignInStack';
import type { ScreenProps } from '../navigation/types';

/** The anonymous citizen becomes somebody, and the app starts anew as that person. Who was signed in already goes on here. */
export const Auth = ({ navigation, route }: ScreenProps<'Auth'>) => (
  <SignInStack onReady={navigation.popToTop} onBack={route.params?.header ? navigation.goBack : undefined} />
);
