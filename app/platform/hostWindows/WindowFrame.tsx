import { useState, type PointerEvent, type ReactNode } from 'react';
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
  const [place, setPlace] = useState({ x: -level * 28, y: -level * 28 });
  const move = (event: PointerEvent<HTMLElement>) => {
    if (!event.currentTarget.hasPointerCapture(event.pointerId)) return;
    const [x, y] = [place.x + event.movementX, place.y + event.movementY];
    // The title bar stays where it can be caught again.
    setPlace({
      x: Math.min(Math.max(x, 160 - window.innerWidth), 240),
      y: Math.min(Math.max(y, 60 - window.innerHeight + event.currentTarget.parentElement!.offsetHeight), 400),
    });
  };
  return (
    <section
      className="host-window"
      aria-label={title}
      onPointerDownCapture={() => raiseWindow(windowKey)}
      style={{ ['--x' as string]: `${place.x}px`, ['--y' as string]: `${place.y}px` }}
    >
      <header onPointerDown={(event) => event.currentTarget.setPointerCapture(event.pointerId)} onPointerMove={move}>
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
