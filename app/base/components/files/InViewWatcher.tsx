import { useEffect, useEffectEvent, useRef, type ReactNode } from 'react';
import { View } from 'react-native';
import { windowSize } from '../../../platform/app';
import { useInSight } from '../useInSight';

interface Props {
  /** Told whenever the content comes wholly into the window, or stops being so. */
  onChange: (isInView: boolean) => void;
  /** Between two looks, in milliseconds. */
  delay?: number;
  disabled?: boolean;
  /** Above 2, one part in so many may be out of sight at the top, and as much at the bottom. */
  ratio?: number;
  children: ReactNode;
}

export function InViewWatcher({ onChange, delay = 100, disabled = false, ratio = 0, children }: Props) {
  const view = useRef<View>(null);
  const tell = useEffectEvent(onChange);
  // Below another screen it would go on measuring ten times a second.
  const isInSight = useInSight();
  useEffect(() => {
    if (disabled || !isInSight) return undefined;
    let last: boolean | undefined;
    const timer = setInterval(() => view.current?.measureInWindow((left, top, width, height) => {
      const screen = windowSize();
      const spare = ratio > 2 ? height / ratio : 0;
      const [bottom, right] = [top + height - spare, left + width];
      const isInView = height > 0 && top + spare >= 0 && bottom <= screen.height && right > 0 && right <= screen.width;
      if (isInView !== last) tell(isInView);
      last = isInView;
    }), delay);
    return () => clearInterval(timer);
  }, [delay, disabled, isInSight, ratio]);
  return <View ref={view} collapsable={false}>{children}</View>;
}
