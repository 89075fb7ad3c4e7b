/**
 * Wherever an object that names the first ones itself is taken for a text or a number, it throws. The last one would have
 * this phone send a file of its own.
 */
const REFUSED = ['toString', 'valueOf', '__proto__', 'isLocal'];

/** Reads JSON that somebody else has written; nothing when it is none. */
export function parseJson(text: string): unknown {
  try {
    return JSON.parse(text, (name, value: unknown) => (REFUSED.includes(name) ? undefined : value));
  } catch {
    return undefined;
  }
}

/** A text that may have been encoded for an address. */
export function percentDecoded(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
