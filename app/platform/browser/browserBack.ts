import type { Unsubscribe } from '../handlers';

/** Brings the browser's way back to whoever hears the back key. A phone has no other. */
export const coverScreens = (): Unsubscribe => () => undefined;

/** Has the browser ask whoever closes its page. A phone asks nobody. */
export const holdPage = (): Unsubscribe => () => undefined;
