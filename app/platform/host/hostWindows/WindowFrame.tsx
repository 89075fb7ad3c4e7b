import { useEffect, useLayoutEffect, useRef, useState, type CSSProperties, type ReactNode } from 'react';
import { useDrag } from './useDrag';
import { closeWindow, raiseWindow } from './windows';

interface Props {
  title: string;
  windowKey: number;
  slot: number;
  children: ReactNode;
}

const COLUMN = 398;
const MARGIN = 24;

/**
 * Beside the others while the page has room for it, then over them and a little aside. The first, which mostly is the
 * list, stays in sight.
 */
function startPlace(slot: number) {
  if (slot === 0) return 0;
  const columns = Math.max(1, Math.floor((innerWidth - MARGIN) / COLUMN) - 1);
  const place = slot - 1;
  return -((place % columns) + 1) * COLUMN - Math.floor(place / columns) * 28;
}

/** A window that can be moved by its title bar; on a phone's width it takes the whole page, and its screens have bars enough. */
export function WindowFrame({ title, windowKey, slot, children }: Props) {
  const [start] = useState(() => startPlace(slot));
  const { place, handlers } = useDrag((bar) => bar.parentElement!);
  const frame = useRef<HTMLElement>(null);
  const before = useRef<Element>(null);
  // Who works with the keyboard goes on in the window, and afterwards where they had been. A field of the window may
  // take the caret right after the first.
  useLayoutEffect(() => {
    if (matchMedia('(hover: none)').matches) return;
    before.current = document.activeElement;
    if (!frame.current?.contains(before.current)) frame.current?.focus({ preventScroll: true });
  }, []);
  useEffect(() => () => {
    if (document.activeElement === document.body && before.current instanceof HTMLElement) before.current.focus({ preventScroll: true });
  }, []);
  return (
    <section
      ref={frame}
      tabIndex={-1}
      className="host-window"
      aria-label={title}
      onPointerDownCapture={() => raiseWindow(windowKey)}
      style={{ '--start': `${start}px`, '--x': `${place.x}px`, '--y': `${place.y}px` } as CSSProperties}
    >
      <header {...handlers}>
        <span>{title}</span>
        <button
          type="button"
          aria-label={`Đóng ${title}`}
          onPointerDown={(event) => event.stopPropagation()}
          onClick={() => closeWindow(windowKey)}
        >
          ✕
        </button>
      </header>
      <div className="host-content">{children}</div>
    </section>
  );
}
