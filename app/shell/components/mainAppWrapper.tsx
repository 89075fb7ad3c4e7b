import { useEffect, useLayoutEffect, type ComponentType } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import type { Action } from 'redux';
import { setAppStatusBar } from '../../base/components/statusBar';
import type { RootState } from '../../base/types';
import { userThreadIdsSelector } from '../../messenger/selectors';
import { windowSize } from '../../platform/app';
import { showWaiting } from '../../platform/waitingMark';
import { lifecycle, registerPush, setTokenStatus, setWindowApp } from '../../session/actions';
import { getMeId, getStatusToken, getTheme } from '../../session/selectors';
import { pushSetup } from '../saga/pushSetup';
import { followPhone } from './followPhone';

const hasUnread = (state: RootState) => userThreadIdsSelector.hasUnread(state, getMeId(state));

interface WrapperProps {
  navigation?: unknown;
  route?: { params?: { isFirst?: boolean } | undefined };
}

/** Ties the tree that a navigator shows to the life of the phone's app. */
export function mainAppWrapper<Props extends object>(Navigator: ComponentType<Props>): ComponentType<Props & WrapperProps> {
  return function MainApp(props) {
    const dispatch = useDispatch();
    const store = useStore<RootState, Action>();
    const theme = useSelector(getTheme);
    const isTokenExpired = useSelector(getStatusToken) === 'expired';
    const isFirst = props.route?.params?.isFirst;

    // Before the screens' own effects: their first requests may count on what this starts.
    useLayoutEffect(() => {
      const { height, width } = windowSize();
      dispatch(setWindowApp(height, width));
      if (isFirst) return;
      dispatch(lifecycle.start(true));
      dispatch(lifecycle.getNewToken());
      // Later changes of the parameters start nothing anew.
      // eslint-disable-next-line react-hooks/exhaustive-deps
    }, []);

    // The theme may come after the screens: with an earlier run's state, or with the company.
    useEffect(() => setAppStatusBar(theme), [theme]);
    const isWaiting = useSelector(hasUnread);
    useEffect(() => showWaiting(isWaiting), [isWaiting]);
    useEffect(() => {
      const unfollow = followPhone(store);
      pushSetup((deviceToken) => dispatch(registerPush(deviceToken)));
      return unfollow;
    }, [dispatch, store]);

    useEffect(() => {
      if (!isTokenExpired) return;
      // So that a later "expired" is seen again.
      dispatch(setTokenStatus(''));
      setTimeout(() => dispatch(lifecycle.signOut()), 1000);
    }, [dispatch, isTokenExpired]);

    return <Navigator {...props} />;
  };
}
