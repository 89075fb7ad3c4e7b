import { linkPattern } from '../base/links';
import { escapeHtmlMarkup } from './markup';

const ESCAPED_LINE_FEED = escapeHtmlMarkup('\n');

/** The links of a text in their order; a sign that ends the sentence is no part of them. */
export function findLinks(text: string | undefined): string[] | undefined {
  return text?.replaceAll(ESCAPED_LINE_FEED, ` ${ESCAPED_LINE_FEED} `).match(linkPattern) ?? undefined;
}
