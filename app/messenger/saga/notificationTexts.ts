import { storage } from '../../base/storage';
import type { Id } from '../../base/types';

const KEY = 'notification';
const LINES = 5;

/** The last lines that a thread's notification shows, until the thread is read. */
interface Entry {
  id: string;
  message: string;
  count: number;
  /** When the last line was written. */
  createdDate: number;
}

let loading: Promise<Record<string, Entry>> | undefined;

const load = () =>
  (loading ??= storage.get(KEY).then((text) => {
    try {
      return Object.assign(Object.create(null), JSON.parse(text ?? '{}')) as Record<string, Entry>;
    } catch {
      return {};
    }
  }));

const save = (entries: Record<string, Entry>) => storage.set(KEY, JSON.stringify(entries));

/**
 * The phone clears notifications by number, so the id has to be one: the digits that end the id of a direct thread,
 * or a number made from the whole of any other.
 */
export function convertNotifiId(id: Id): string {
  const end = id.slice(10);
  if (/^\d{1,15}$/.test(end)) return end;
  let number = 0;
  for (const character of id) number = (Math.imul(number, 31) + (character.codePointAt(0) ?? 0)) >>> 0;
  return String(number);
}

/** Adds a line; answers all that the notification is to show. */
export async function getNotification(id: string, text: string, time: number) {
  const entries = await load();
  const entry = entries[id];
  // The channel may deliver a message twice.
  if (entry?.createdDate === time) return { message: entry.message, count: entry.count };
  const message = entry ? `${entry.message}\n${text}` : text;
  const count = (entry?.count ?? 0) + 1;
  entries[id] = { id, message: message.split('\n').slice(-LINES).join('\n'), count, createdDate: time };
  void save(entries);
  return { message, count };
}

export async function removeNotification(threadId: Id) {
  const entries = await load();
  const id = convertNotifiId(threadId);
  if (!entries[id]) return;
  delete entries[id];
  await save(entries);
}
