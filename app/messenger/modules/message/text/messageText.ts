import { LIKE } from '../../../like';
import { parseQuoteContent } from '../../../quotes';
import type { MessageData } from '../../../types';

/** What a message says itself, without what it quotes. */
export function messageText(data: MessageData): string {
  const content = parseQuoteContent(data.get('content'));
  if (typeof content === 'string') return data.get('quote') ? withoutSeparator(content) : content;
  return 'quote' in content ? withoutSeparator(content.content) : '';
}

/** A space stands between a quote and its answer. */
const withoutSeparator = (text: string) => text.replace(/^ /, '');

export const isLike = (data: MessageData) => messageText(data) === LIKE;
