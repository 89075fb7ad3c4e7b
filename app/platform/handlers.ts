export type Unsubscribe = () => void;

/** Handlers of one event, called in the order in which they came. */
export function createHandlers<Event>() {
  const handlers = new Set<{ handle: (event: Event) => void }>();
  return {
    add(handle: (event: Event) => void): Unsubscribe {
      const entry = { handle };
      handlers.add(entry);
      return () => void handlers.delete(entry);
    },
    tell: (event: Event) => [...handlers].forEach(({ handle }) => handle(event)),
  };
}

/** The last handler that came is asked first; one that answers true keeps the event from the others. */
export function createBackStack() {
  const handlers: { handle: () => boolean }[] = [];
  return {
    add(handle: () => boolean): Unsubscribe {
      const entry = { handle };
      handlers.push(entry);
      return () => {
        const place = handlers.indexOf(entry);
        if (place >= 0) handlers.splice(place, 1);
      };
    },
    press: () => handlers.toReversed().some(({ handle }) => handle()),
  };
}
