import { useEffect, useState, type ComponentType } from 'react';
import { logFailure } from '../../logFailure';
import { LoadingScreen } from './LoadingScreen';

/** A component that is loaded when it is first shown, with a way to try again should that fail. */
export function lazyScreen<Props extends object>(name: string, load: () => Promise<ComponentType<Props>>): ComponentType<Props> {
  let loaded: ComponentType<Props> | undefined;
  function LazyScreen(props: Props) {
    const [Screen, setScreen] = useState(() => loaded);
    const [tries, setTries] = useState(0);
    const [failed, setFailed] = useState(false);
    useEffect(() => {
      if (Screen) return;
      let isShown = true;
      load().then(
        (component) => {
          loaded = component;
          if (isShown) setScreen(() => component);
        },
        (error: unknown) => {
          logFailure(`Loading ${name}`, error);
          if (isShown) setFailed(true);
        },
      );
      return () => void (isShown = false);
    }, [Screen, tries]);
    if (Screen) return <Screen {...props} />;
    const retry = () => {
      setFailed(false);
      setTries(tries + 1);
    };
    return <LoadingScreen onRetry={failed ? retry : undefined} />;
  }
  LazyScreen.displayName = `Lazy(${name})`;
  return LazyScreen;
}
