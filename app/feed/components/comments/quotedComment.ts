import { parseJson, percentDecoded } from '../../../base/parseJson';
import { isRecord } from '../../../base/persistent';
import type { Id } from '../../../base/types';

export interface QuotedComment {
  content: string;
  userId: Id;
  createdTime: number;
}

/** What a comment answers, as its writer's client has stored it: the whole other comment, mostly encoded for an address. */
export function readQuote(quote: unknown): QuotedComment | undefined {
  if (typeof quote !== 'string' || !quote) return undefined;
  const record = parseJson(percentDecoded(quote));
  const data = isRecord(record) && isRecord(record.data) ? record.data : record;
  if (!isRecord(data) || typeof data.content !== 'string') return undefined;
  return { content: data.content, userId: String(data.userId ?? ''), createdTime: Number(data.createdTime) || 0 };
}
