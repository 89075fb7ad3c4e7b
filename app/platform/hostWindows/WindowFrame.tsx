import type { CSSProperties, ReactNode } from 'react';
import { useDrag } from './useDrag';
import { closeWindow, raiseWindow } from './windows';

interface Props {
  title: string;
  windowKey: number;
  /** How many windows lie below; each new one stands a little aside. */
  level: number;
  children: ReactNode;
}

/** A window that can be moved by its title bar; on a phone's width it takes the whole page. */
export function WindowFrame({ title, windowKey, level, children }: Props) {
  const { place, handlers } = useDrag({ x: -level * 28, y: -level * 28 }, (bar) => bar.parentElement!);
  return (
    <section
      className="host-window"
      aria-label={title}
      onPointerDownCapture={() => raiseWindow(windowKey)}
      style={{ '--x': `${place.x}px`, '--y': `${place.y}px` } as CSSProperties}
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
