import type { Action, Store } from 'redux';
import { storage } from '../../base/storage';
import type { RootState } from '../../base/types';
import { user } from '../../organisation/actions';
import {
  isAndroid,
  onAppState,
  onBackKey,
  onKeyboardShown,
  onNetwork,
  onWindowSize,
  windowSize,
  type KeyboardShown,
  type NetworkState,
  type Unsubscribe,
} from '../../platform/app';
import { MainSetLibModule } from '../../platform/host/hostEvents';
import { setAppState, setNetInfo, setWindowApp, updateHeightKeyBoard } from '../../session/actions';
import { clientMqtt } from '../../session/connection';
import { getAppState, getHeightKeyBoard } from '../../session/selectors';
import { persistor } from '../../store/store';

/** Tells the state what happens to the phone, and lets go of the network while nobody looks. */
export function followPhone({ dispatch, getState }: Store<RootState, Action>): Unsubscribe {
  const takeNetwork = ({ isConnected }: NetworkState) => {
    dispatch(setNetInfo(isConnected));
    // After a long outage the client's own next try may be far off.
    if (isConnected && getAppState(getState()) === 'active') clientMqtt?.connect();
  };
  const takeKeyboard = ({ endCoordinates }: KeyboardShown) => {
    if (!endCoordinates) return;
    const height = windowSize().height - endCoordinates.screenY;
    if (height === getHeightKeyBoard(getState())) return;
    void storage.set('keyboardHeight', height);
    dispatch(updateHeightKeyBoard(height));
  };

  dispatch(user.updateOffline());
  const unfollow = [
    onWindowSize(({ height, width }) => dispatch(setWindowApp(height, width))),
    onNetwork(takeNetwork),
    onKeyboardShown(takeKeyboard),
    onAppState((state) => {
      if (state === 'inactive') return;
      if (state === 'active') clientMqtt?.connect(true);
      else {
        void persistor.flush();
        clientMqtt?.disconnect();
      }
      dispatch(setAppState(state));
    }),
    onBackKey(() => {
      if (isAndroid) MainSetLibModule.startTrackingAudioJackPlug();
      return false;
    }),
  ];
  dispatch(setAppState('active'));

  return () => unfollow.forEach((stop) => stop());
}
