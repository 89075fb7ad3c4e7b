import { holdsRecords, isRecord } from './persistent';

/** An entry may hold no data, if it says something else of its record. */
const isEntry = (value: unknown) =>
  isRecord(value) && (value.data === undefined ? Object.keys(value).length > 0 : isRecord(value.data));

function dropOthers(entries: Record<string, unknown>) {
  for (const id of Object.keys(entries)) if (!isEntry(entries[id])) delete entries[id];
}

/** Which files lie here and are to be sent, only this phone says: whoever else could would be sent any of them. */
function dropLocalMarks(body: unknown) {
  const parts = [{ body }] as Record<string, unknown>[];
  for (let part = parts.pop(); part; part = parts.pop()) {
    if ('isLocal' in part) delete part.isLocal;
    // All answers come this way: listing the members first would take several times as long.
    for (const name in part) if (typeof part[name] === 'object' && part[name]) parts.push(part[name] as Record<string, unknown>);
  }
}

/**
 * Takes out of decoded JSON what stands in the place of a record or a list and is neither: a single one would end
 * whatever goes through them all and, as state is kept, each later start. What holds plain values stays as it is.
 */
export function onlyRecords(slice: unknown): unknown {
  if (!isRecord(slice) || !holdsRecords(slice)) return slice;
  dropOthers(slice);
  for (const { items } of Object.values(slice) as { items?: unknown }[]) if (isRecord(items)) dropOthers(items);
  return slice;
}

/** The same for each root key of an answer, or of what the real-time channel brings. Both are others' words. */
export function onlyRecordsIn<Body>(body: Body): Body {
  dropLocalMarks(body);
  if (isRecord(body)) Object.values(body).forEach(onlyRecords);
  return body;
}
