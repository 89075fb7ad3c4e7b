import type { Action, Store } from 'redux';
import type { RootState } from '../../base/types';
import { windowSize, type Unsubscribe } from '../../platform/app';
import { lifecycle, registerPush, setWindowApp } from '../../session/actions';
import { pushSetup } from '../saga/pushSetup';
import { followPhone } from './followPhone';

let roots = 0;
let letGo: Unsubscribe = () => {};

/** For each root that the host shows: the first one starts what all of them live by, the last one lets go of it. */
export function startProgram(store: Store<RootState, Action>, hasJustSignedIn = false): Unsubscribe {
  const { dispatch } = store;
  const isFirst = roots === 0;
  roots += 1;
  if (isFirst) {
    const { height, width } = windowSize();
    dispatch(setWindowApp(height, width));
    // Signing in starts by itself, with a new token.
    if (!hasJustSignedIn) {
      dispatch(lifecycle.start(true));
      dispatch(lifecycle.getNewToken());
    }
    letGo = followPhone(store);
  }
  // Before, there was nobody to register.
  if (isFirst || hasJustSignedIn) pushSetup((deviceToken) => dispatch(registerPush(deviceToken)));
  return () => {
    roots -= 1;
    if (roots === 0) letGo();
  };
}
