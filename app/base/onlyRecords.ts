import { holdsRecords, isRecord } from './persistent';

/** An entry may hold no data, if it says something else of its record. */
const isEntry = (value: unknown) =>
  isRecord(value) && (value.data === undefined ? Object.keys(value).length > 0 : isRecord(value.data));

function dropOthers(entries: Record<string, unknown>) {
  for (const id of Object.keys(entries)) if (!isEntry(entries[id])) delete entries[id];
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

/** The same for each root key of an answer, or of what the real-time channel brings. */
export function onlyRecordsIn<Body>(body: Body): Body {
  if (isRecord(body)) Object.values(body).forEach(onlyRecords);
  return body;
}
