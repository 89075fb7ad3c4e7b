import { useEffect, useLayoutEffect, type ComponentType } from 'react';
import { useDispatch, useSelector, useStore } from 'react-redux';
import type { Action } from 'redux';
import { setAppStatusBar } from '../../base/components/screens/statusBar';
import type { RootState } from '../../base/types';
import { userThreadIdsSelector } from '../../messenger/selectors';
import { showWaiting } from '../../platform/host/waitingMark';
import { lifecycle, setTokenStatus } from '../../session/actions';
import { getMeId, getStatusToken, getTheme, isPerson } from '../../session/selectors';
import { startProgram } from './startProgram';

const hasUnread = (state: RootState) => isPerson(state) && userThreadIdsSelector.hasUnread(state, getMeId(state));

interface WrapperProps {
  navigation?: unknown;
  route?: { params?: { isFirst?: boolean } | undefined };
}

/** Ties what a root shows to the life of the phone's app. */
export function mainAppWrapper<Props extends object>(Navigator: ComponentType<Props>): ComponentType<Props & WrapperProps> {
  return function MainApp(props) {
    const dispatch = useDispatch();
    const store = useStore<RootState, Action>();
    const theme = useSelector(getTheme);
    const isTokenExpired = useSelector(getStatusToken) === 'expired';

    // Before the screens' own effects: their first requests may count on what this starts.
    // Later changes of the parameters start nothing anew.
    // eslint-disable-next-line react-hooks/exhaustive-deps
    useLayoutEffect(() => startProgram(store, props.route?.params?.isFirst), []);

    // The theme may come after the screens: with an earlier run's state, or with the company.
    useEffect(() => setAppStatusBar(theme), [theme]);
    const isWaiting = useSelector(hasUnread);
    useEffect(() => showWaiting(isWaiting), [isWaiting]);

    useEffect(() => {
      if (!isTokenExpired) return;
      // So that a later "expired" is seen again.
      dispatch(setTokenStatus(''));
      setTimeout(() => dispatch(lifecycle.signOut()), 1000);
    }, [dispatch, isTokenExpired]);

    return <Navigator {...props} />;
  };
}
