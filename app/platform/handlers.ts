export type Unsubscribe = () => void;

/** Handlers of one event. */
export function createHandlers<Event, Answer = void>() {
  const handlers = new Set<{ handle: (event: Event) => Answer }>();
  return {
    add(handle: (event: Event) => Answer): Unsubscribe {
      const entry = { handle };
      handlers.add(entry);
      return () => void handlers.delete(entry);
    },
    /** Calls them in the order in which they came. */
    tell: (event: Event) => [...handlers].forEach(({ handle }) => handle(event)),
    /** Asks the last one that came first; one that answers true keeps the event from the others. */
    press: (event: Event) => [...handlers].reverse().some(({ handle }) => handle(event)),
  };
}
