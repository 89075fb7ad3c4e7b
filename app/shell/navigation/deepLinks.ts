import { CommonActions, StackActions, type LinkingOptions, type NavigationState, type ParamListBase, type PartialState } from '@react-navigation/native';
import { useEffect } from 'react';
import { initialLink, onLink } from '../../platform/links/openAddress';
import { matchPath, pathOf, type LinkTarget } from './links';
import type { TreeRef } from './NavigationTree';

type State = NavigationState | PartialState<NavigationState>;
type Routes = PartialState<NavigationState>['routes'];

const appOf = (state: State | undefined) => state?.routes.find(({ name }) => name === 'App');
const stackOf = (target?: LinkTarget) => ({ routes: [{ name: 'Corona' }, ...(target ? [target] : [])] });

/** The tree with a link's screen opened in the app, whichever branch is in front: a link outlives the sign-in. */
function withTarget(state: NavigationState | undefined, target?: LinkTarget): PartialState<NavigationState> {
  const app = { ...appOf(state), name: 'App', state: stackOf(target) };
  if (!state) return { index: 0, routes: [{ name: 'CheckAuth' }, app] };
  return { index: state.index, routes: state.routes.map((route) => (route.name === 'App' ? app : route)) as Routes };
}

/** Connects the tree with the address that started the program and, in a browser, with the address bar. */
export const createLinking = (tree: TreeRef, uriPrefix: string): LinkingOptions<ParamListBase> => ({
  prefixes: [uriPrefix],
  getInitialURL: initialLink,
  // `useLinks` listens, in the same way on the phone and in the browser.
  subscribe: () => () => undefined,
  getStateFromPath: (path) => withTarget(tree.current?.getRootState(), matchPath(path)),
  getPathFromState: (state) => {
    const stack = appOf(state)?.state;
    const shown = stack?.routes[stack.index ?? stack.routes.length - 1];
    return shown ? pathOf(shown.name, shown.params) : '/';
  },
});

/** Opens the links that arrive while the program runs, its own included. */
export function useLinks(tree: TreeRef, uriPrefix: string) {
  useEffect(() => onLink((url) => {
    const target = url.startsWith(uriPrefix) && matchPath(url.slice(uriPrefix.length));
    const state = tree.current?.getRootState();
    if (!target || !state) return;
    const isAppShown = state.routes[state.index]?.name === 'App';
    if (!isAppShown) tree.current?.resetRoot(withTarget(state, target));
    else if (!isShown(tree, target)) tree.current?.dispatch(StackActions.push(target.name, target.params));
    // Its reader may be far from there.
    else if (target.params.commentId) tree.current?.dispatch(CommonActions.setParams(target.params));
  }), [tree, uriPrefix]);
}

function isShown(tree: TreeRef, { name, params }: LinkTarget) {
  const route = tree.current?.getCurrentRoute();
  return route?.name === name && pathOf(name, route.params) === pathOf(name, params);
}
