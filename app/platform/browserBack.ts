import type { Unsubscribe } from './handlers';

/** Brings the browser's way back to whoever hears the back key. A phone has no other. */
export const coverScreens = (): Unsubscribe => () => undefined;
