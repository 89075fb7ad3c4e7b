import { useRef, useState, type PointerEvent } from 'react';

interface Place {
  x: number;
  y: number;
}

const UNMOVED: Place = { x: 0, y: 0 };

/** Lets something be dragged by the element that gets `handlers`, but only as far as it can still be seen and caught again. */
export function useDrag(moved: (handle: HTMLElement) => Element) {
  const [place, setPlace] = useState(UNMOVED);
  const way = useRef(0);
  // Phones with Safari before 17 don't tell how far a finger has moved.
  const last = useRef(UNMOVED);
  const handlers = {
    onPointerDown(event: PointerEvent<HTMLElement>) {
      way.current = 0;
      last.current = { x: event.clientX, y: event.clientY };
      event.currentTarget.setPointerCapture(event.pointerId);
    },
    onPointerMove(event: PointerEvent<HTMLElement>) {
      if (!event.currentTarget.hasPointerCapture(event.pointerId)) return;
      const { left, right, top } = moved(event.currentTarget).getBoundingClientRect();
      const movementX = event.clientX - last.current.x;
      const movementY = event.clientY - last.current.y;
      last.current = { x: event.clientX, y: event.clientY };
      way.current += Math.abs(movementX) + Math.abs(movementY);
      const fits = right + movementX > 56 && left + movementX < innerWidth - 56
        && top + movementY >= 0 && top + movementY < innerHeight - 56;
      if (fits) setPlace(({ x, y }) => ({ x: x + movementX, y: y + movementY }));
    },
  };
  return { place, handlers, wasDragged: () => way.current > 6 };
}
