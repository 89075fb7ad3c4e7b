import { Parser } from 'htmlparser2';
import { isWebAddress, safeAddress } from '../base/links';

export interface TextPiece {
  text: string;
  isBold: boolean;
  isItalic: boolean;
  /** Where it leads. */
  address?: string | undefined;
}

/** One below the other. */
export type ArticleBlock = { kind: 'picture'; address: string } | { kind: 'text'; isHeading: boolean; pieces: TextPiece[] };

const BLOCKS = new Set(['p', 'div', 'section', 'article', 'blockquote', 'figure', 'figcaption', 'ul', 'ol', 'li', 'table', 'tr', 'h1', 'h2', 'h3', 'h4', 'h5', 'h6']);
const HEADING = /^h[1-6]$/;
const BOLD = new Set(['b', 'strong', 'th']);
const ITALIC = new Set(['i', 'em']);
/** What they hold is no text. */
const SILENT = new Set(['script', 'style', 'template', 'noscript', 'iframe', 'object', 'svg', 'head', 'title', 'textarea', 'select']);

/** What holds for all that stands in an element, its parents' part included. */
interface Element {
  isSilent: boolean;
  isHeading: boolean;
  isBold: boolean;
  isItalic: boolean;
  address?: string | undefined;
}

const PAGE: Element = { isSilent: false, isHeading: false, isBold: false, isItalic: false };

/** Reads an article's markup: its texts, links and pictures. Nothing else of it ever reaches the screen. */
export function readArticle(html: string): ArticleBlock[] {
  const blocks: ArticleBlock[] = [];
  const open = [PAGE];
  let pieces: TextPiece[] = [];
  const here = () => open.at(-1)!;
  const endBlock = () => {
    const text = pieces.map((piece) => piece.text).join('');
    if (text.trim()) blocks.push({ kind: 'text', isHeading: here().isHeading, pieces });
    pieces = [];
  };
  const write = (text: string) => {
    const { isSilent, isBold, isItalic, address } = here();
    if (text && !isSilent) pieces.push({ text, isBold, isItalic, ...(address && { address }) });
  };
  const parser = new Parser({
    onopentag(name, { href, src }) {
      if (BLOCKS.has(name)) endBlock();
      if (name === 'br') write('\n');
      if (name === 'img' && isWebAddress(src) && !here().isSilent) {
        endBlock();
        blocks.push({ kind: 'picture', address: src });
      }
      const { isSilent, isHeading, isBold, isItalic, address } = here();
      open.push({
        isSilent: isSilent || SILENT.has(name),
        isHeading: isHeading || HEADING.test(name),
        isBold: isBold || BOLD.has(name),
        isItalic: isItalic || ITALIC.has(name),
        address: (name === 'a' && safeAddress(href)) || address,
      });
      if (name === 'li') write('•  ');
    },
    ontext(text) {
      const words = text.replace(/[\t\n\r ]+/g, ' ');
      const isAtStart = pieces.length === 0 || pieces.at(-1)!.text.endsWith('\n');
      write(isAtStart ? words.trimStart() : words);
    },
    onclosetag(name) {
      if (BLOCKS.has(name)) endBlock();
      open.pop();
    },
  });
  parser.end(html);
  endBlock();
  return blocks;
}
