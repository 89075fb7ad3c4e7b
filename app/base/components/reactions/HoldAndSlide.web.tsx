import { useEffect, useEffectEvent, useRef } from 'react';
import { View, type ViewStyle } from 'react-native';
import type { HoldAndSlideProps } from './HoldAndSlide';

export type { Point } from './HoldAndSlide';

const HOLD = 350;
/** A finger is never quite still. */
const STILL = 8;

// Holding would mark the text.
const unselectable = { userSelect: 'none' } as ViewStyle;

/** The same with a mouse; a right click, or the key for it, holds as well. */
export function HoldAndSlide({ onHold, onSlide, onLift, children }: HoldAndSlideProps) {
  const area = useRef<View>(null);
  const hold = useEffectEvent(onHold);
  const slide = useEffectEvent(onSlide);
  const lift = useEffectEvent(onLift);

  useEffect(() => {
    const element = area.current as unknown as HTMLElement;
    let isHeld = false;
    let end = () => {};

    const press = (down: PointerEvent) => {
      if (!down.isPrimary || down.button !== 0) return;
      end();
      isHeld = false;
      const timer = setTimeout(() => {
        isHeld = true;
        hold({ x: down.clientX, y: down.clientY });
      }, HOLD);
      const move = ({ clientX: x, clientY: y }: PointerEvent) => {
        if (isHeld) slide({ x, y });
        else if (Math.hypot(x - down.clientX, y - down.clientY) > STILL) end();
      };
      const up = ({ type, clientX: x, clientY: y }: PointerEvent) => {
        end();
        if (!isHeld) return;
        lift(type === 'pointerup' ? { x, y } : undefined);
        // The click that follows belongs to it still.
        setTimeout(() => (isHeld = false));
      };
      end = () => {
        clearTimeout(timer);
        window.removeEventListener('pointermove', move, true);
        for (const type of ['pointerup', 'pointercancel'] as const) window.removeEventListener(type, up, true);
      };
      // What opens under a mouse takes its events from here on.
      window.addEventListener('pointermove', move, true);
      for (const type of ['pointerup', 'pointercancel'] as const) window.addEventListener(type, up, true);
    };
    const keepPage = (event: TouchEvent) => void (isHeld && event.cancelable && event.preventDefault());
    const openMenu = (event: MouseEvent) => {
      event.preventDefault();
      // Browsers also send this for a long touch.
      if ((event as PointerEvent).pointerType === 'touch' || isHeld) return;
      hold({ x: event.clientX, y: event.clientY });
    };
    const dropClick = (event: MouseEvent) => {
      if (isHeld && event.detail > 0) event.stopPropagation();
    };

    element.addEventListener('pointerdown', press);
    element.addEventListener('touchmove', keepPage, { passive: false });
    element.addEventListener('contextmenu', openMenu);
    element.addEventListener('click', dropClick, true);
    return () => {
      end();
      element.removeEventListener('pointerdown', press);
      element.removeEventListener('touchmove', keepPage);
      element.removeEventListener('contextmenu', openMenu);
      element.removeEventListener('click', dropClick, true);
    };
  }, []);

  return <View ref={area} style={unselectable}>{children}</View>;
}
