import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { anncAction } from '../../../feed/actions';
import { inModal } from '../../../platform/host/hostModal';
import { beginOwnSignIn } from '../../../session/ownSignIns';
import { createStack } from '../../navigation/stack';
import type { SignInRoutes } from '../../navigation/types';
import { FirstTimeUseLoading } from './FirstTimeUseLoading';
import { SignIn } from './SignIn';
import { SignInSSO } from './SignInSSO';

const { Navigator, Screen } = createStack<SignInRoutes>();

interface Props {
  /** Whoever has signed in can use the app. */
  onReady: () => void;
  onBack?: () => void;
}

export function SignInStack({ onReady, onBack }: Props) {
  const dispatch = useDispatch();
  useEffect(beginOwnSignIn, []);
  // What a visitor has left unsent goes out in no other name.
  useEffect(() => void dispatch(anncAction.remindOfUnsent()), [dispatch]);
  return (
    <Navigator {...inModal}>
      <Screen name="SignIn">{({ navigation }) => <SignIn navigation={navigation} onBack={onBack} />}</Screen>
      <Screen name="SignInSSO" component={SignInSSO} />
      <Screen name="FirstTimeUseLoading">{() => <FirstTimeUseLoading onReady={onReady} />}</Screen>
    </Navigator>
  );
}
