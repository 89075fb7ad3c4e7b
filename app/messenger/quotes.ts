import { Map, isMap } from 'immutable';
import { parseJson } from '../base/parseJson';
import { convert, isRecord } from '../base/persistent';
import type { PersistentMap } from '../base/types';
import { log } from '../platform/log';
import { decodeHtmlEntities, encodeHtmlEntities, escapeHtmlMarkup } from './markup';
import type { Message, MessageData, Messages } from './types';

const OPENING = escapeHtmlMarkup('<quote>');
const CLOSING = escapeHtmlMarkup('</quote>');

/** A reply carries the message that it answers in front of its own text. */
const buildQuoteMarkup = (quote: Message | PersistentMap) =>
  OPENING + encodeHtmlEntities(JSON.stringify(quote)) + CLOSING;

/** State holds a reply's quote apart from its text; other clients expect both in the content. */
export function withQuoteMarkup(message: Message): Message {
  const quote = message.getIn(['data', 'quote']);
  const content = message.getIn(['data', 'content']);
  if (!isMap(quote) || quote.isEmpty() || typeof content !== 'string' || content.startsWith(OPENING)) return message;
  return message.setIn(['data', 'content'], buildQuoteMarkup(quote as PersistentMap) + (content.startsWith(' ') ? content : ` ${content}`));
}

/** The message that another one answers, as its sender passed it on: nothing in it is sure but its id. */
export function quotedData(data: MessageData): MessageData | undefined {
  const quoted: unknown = isMap(data.get('quote')) && data.getIn(['quote', 'data']);
  if (!isMap(quoted) || !quoted.get('id')) return undefined;
  return (typeof quoted.get('quoteSender') === 'string' ? quoted : quoted.delete('quoteSender')) as MessageData;
}

interface Reply {
  quote: PersistentMap;
  content: string;
}

/** Takes a reply's quote out of its text. Any other content comes back as it is. */
export function parseQuoteContent<Content>(content: Content): Content | Reply {
  if (typeof content !== 'string' || !content.startsWith(OPENING)) return content;
  const end = content.indexOf(CLOSING);
  if (end < 0) return content;
  return {
    quote: readQuote(content.slice(OPENING.length, end)),
    content: content.slice(end + CLOSING.length),
  };
}

function readQuote(encoded: string): PersistentMap {
  const quote = convert(parseJson(decodeHtmlEntities(encoded)));
  if (isMap(quote)) return quote as PersistentMap;
  log.warn('A quote could not be read');
  return Map();
}

/** Contents that are no texts are collections: lists and maps. */
export const isReply = (parsed: unknown): parsed is Reply => isRecord(parsed);

export function parseMessageQuotes(messages: Messages): Messages {
  return messages.map((message) => {
    const parsed = parseQuoteContent(message.getIn(['data', 'content']));
    if (!isReply(parsed)) return message;
    return message.update('data', (data) => data.set('content', parsed.content).set('quote', parsed.quote));
  });
}
