/** Wherever an object that names these itself is taken for a text or a number, it throws. */
const BUILT_IN = ['toString', 'valueOf', '__proto__'];

/** Reads JSON that somebody else has written; nothing when it is none. */
export function parseJson(text: string): unknown {
  try {
    return JSON.parse(text, (name, value: unknown) => (BUILT_IN.includes(name) ? undefined : value));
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
