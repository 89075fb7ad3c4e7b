import { foldVietnamese } from '../../../base/foldVietnamese';
import { isRecord } from '../../../base/persistent';

export interface Hotline {
  name: string;
  phone: string;
  /** Address of its picture. */
  icon: string;
}

interface Hotlines {
  all: Hotline[];
  /** Those that stand there before anybody searches. */
  first: Hotline[];
}

/** Reads a list of numbers as companies configure it: the records, and under `firstKey` the places or keys of some. */
export function readHotlines(config: unknown, firstKey: string): Hotlines {
  const { listNumbers, [firstKey]: places } = isRecord(config) ? config : {};
  const records = new Map(Object.entries(listNumbers ?? {}).flatMap(([key, record]) => (isRecord(record) ? [[key, read(record)]] : [])));
  const first = Array.isArray(places) ? places.flatMap((place) => records.get(String(place)) ?? []) : [];
  return { all: [...records.values()], first };
}

const read = ({ name, phone, icon }: Record<string, unknown>): Hotline => ({ name: text(name), phone: text(phone), icon: text(icon) });
const text = (value: unknown) => (['string', 'number'].includes(typeof value) ? String(value) : '');

/** By name, as people type it. Nothing typed finds them all. */
export const findHotlines = (hotlines: Hotline[], searched: string) =>
  hotlines.filter(({ name }) => foldVietnamese(name).includes(foldVietnamese(searched)));
