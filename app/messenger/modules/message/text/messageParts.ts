import { emoticonByCode } from './emoticonCodes';

export type MessagePart =
  | { kind: 'text'; text: string }
  | { kind: 'link'; text: string; address: string }
  | { kind: 'emoticon'; text: string; number: number };

const MEETING = 'org.jitsi.meet';
/** Of thousands, each a moving picture, nobody could read the conversation any more. */
const MOST_PICTURES = 100;
const LINK = /\b(?:https?|ftp|org\.jitsi\.meet):\/\/[-+&@#/%?=~_|!:,.;a-z0-9]*[-+&@#/%=~_|a-z0-9]/gi;

/** Finds the links of a text. Where a meeting is among them, all are named alike: its address tells people nothing. */
export function convertLinksIntoAnchors(text: string, hasMeeting = text.includes(MEETING)): MessagePart[] {
  const parts: MessagePart[] = [];
  let end = 0;
  for (const { 0: address, index } of text.matchAll(LINK)) {
    if (index > end) parts.push({ kind: 'text', text: text.slice(end, index) });
    parts.push({ kind: 'link', address, text: hasMeeting ? 'Tại đây' : address });
    end = index + address.length;
  }
  if (end < text.length) parts.push({ kind: 'text', text: text.slice(end) });
  return parts;
}

/** Finds the first emoticons of a text: codes that stand as words of their own. */
export function convertTextIntoEmoticonGif(text: string): MessagePart[] {
  const parts: MessagePart[] = [];
  let plain = '';
  let pictures = 0;
  const flush = () => {
    if (plain) parts.push({ kind: 'text', text: plain });
    plain = '';
  };
  for (const word of text.split(/(\s+)/)) {
    const number = emoticonByCode.get(word);
    if (number === undefined || pictures === MOST_PICTURES) {
      plain += word;
      continue;
    }
    flush();
    pictures++;
    parts.push({ kind: 'emoticon', text: word, number });
  }
  flush();
  return parts;
}

/** Nothing that people write is ever read as markup: a message is cut into parts, and each part is drawn as what it is. */
export function messageParts(text: string): MessagePart[] {
  const hasMeeting = text.includes(MEETING);
  return convertTextIntoEmoticonGif(text).flatMap((part) => (part.kind === 'text' ? convertLinksIntoAnchors(part.text, hasMeeting) : [part]));
}
