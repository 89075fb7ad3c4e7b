import { escapeHtmlMarkup } from './markup';

const LINK = /\b(?:https?|ftp):\/\/[-+&@#/%?=~_|!:,.;a-z0-9]*[-+&@#/%=~_|a-z0-9]/gi;
const ESCAPED_LINE_FEED = escapeHtmlMarkup('\n');

/** The links of a text in their order; a sign that ends the sentence is no part of them. */
export function findLinks(text: string | undefined): string[] | undefined {
  return text?.replaceAll(ESCAPED_LINE_FEED, ` ${ESCAPED_LINE_FEED} `).match(LINK) ?? undefined;
}
