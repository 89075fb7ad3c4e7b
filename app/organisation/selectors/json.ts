import { parseJson } from '../../base/parseJson';
import { isRecord } from '../../base/persistent';

/** A quick look at whether a text is JSON. Some texts pass that do not decode, such as two records in a row. */
export function checkJson(value: unknown): value is string {
  if (typeof value !== 'string') return false;
  const rest = value
    .replace(/\\["\\/bfnrtu]/g, '@')
    .replace(/"[^"\\\n\r]*"|true|false|null|-?\d+(?:\.\d*)?(?:[eE][+-]?\d+)?/g, ']')
    .replace(/(?:^|:|,)(?:\s*\[)+/g, '');
  return /^[\],:{}\s]*$/.test(rest);
}

/** The record that a JSON text holds; anything else gives nothing. */
export function decodeRecord(text: unknown): Record<string, unknown> | undefined {
  const value = checkJson(text) ? parseJson(text) : undefined;
  return isRecord(value) ? value : undefined;
}
