import { useEffect, useEffectEvent, useRef, type ReactNode } from 'react';
import { View } from 'react-native';
import { windowSize } from '../../../platform/app';

const DELAY = 100;

interface Props {
  /** Told whenever the content comes wholly into the window, or stops being so. */
  onChange: (isInView: boolean) => void;
  children: ReactNode;
}

export function InViewWatcher({ onChange, children }: Props) {
  const view = useRef<View>(null);
  const tell = useEffectEvent(onChange);
  useEffect(() => {
    let last: boolean | undefined;
    const timer = setInterval(() => view.current?.measureInWindow((left, top, width, height) => {
      const screen = windowSize();
      const isInView = height > 0 && top >= 0 && top + height <= screen.height && left + width > 0 && left + width <= screen.width;
      if (isInView !== last) tell(isInView);
      last = isInView;
    }), DELAY);
    return () => clearInterval(timer);
  }, []);
  return <View ref={view} collapsable={false}>{children}</View>;
}
