import { NavigationContainer, type LinkingOptions, type NavigationContainerRef, type ParamListBase } from '@react-navigation/native';
import { useEffect, useRef, type ReactNode, type RefObject } from 'react';
import { onBackKey } from '../../platform/app';
import { log } from '../../platform/log';

export type TreeRef = RefObject<NavigationContainerRef<ParamListBase> | null>;

interface Props {
  children: ReactNode;
  linking?: LinkingOptions<ParamListBase>;
  tree?: TreeRef;
}

/** The navigators of one root. Screens ask for routes that no navigator has: here is the one place that hears of it. */
export function NavigationTree({ children, linking, tree }: Props) {
  const own: TreeRef = useRef(null);
  const ref = tree ?? own;
  // The library itself hears a phone's back key only, not the browser's.
  useEffect(() => onBackKey(() => {
    if (!ref.current?.canGoBack()) return false;
    ref.current.goBack();
    return true;
  }), [ref]);
  return (
    <NavigationContainer
      ref={ref}
      linking={linking}
      documentTitle={{ enabled: false }}
      onUnhandledAction={({ type, payload }) =>
        log.warn('No screen takes this navigation', { type, route: (payload as { name?: string } | undefined)?.name })}
    >
      {children}
    </NavigationContainer>
  );
}
