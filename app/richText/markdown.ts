import MarkdownIt from 'markdown-it';
import { codePointsIn } from '../base/characters';
import { entityTypes, newBlock, type RichTextBlock, type RichTextDocument, type RichTextEntity } from './document';

// Old posts were written as plain text as often as not: an indented line is no code, "|" no table, and nothing is left out.
const parser = new MarkdownIt({ html: false }).disable(['code', 'table', 'reference']);

type Token = ReturnType<MarkdownIt['parse']>[number];

const styles: Record<string, string> = { strong: 'BOLD', em: 'ITALIC', code_inline: 'CODE' };
const headings: Record<string, string> = {
  h1: 'header-one',
  h2: 'header-two',
  h3: 'header-three',
  h4: 'header-four',
  h5: 'header-five',
  h6: 'header-six',
};

/** Reads posts that older clients stored as markdown. One that goes on in the middle of a numbered list begins with another number. */
export function markdownToDraft(markdown: string, firstNumber = 1): RichTextDocument {
  const reader = new MarkdownReader(firstNumber);
  for (const token of parser.parse(markdown, {})) reader.read(token);
  return reader.document;
}

class MarkdownReader {
  private readonly blocks: RichTextBlock[] = [];
  private readonly entities: RichTextEntity[] = [];
  private readonly lists: string[] = [];
  /** What stood in the last block before anything was read into it. */
  private given = '';

  constructor(private readonly firstNumber: number) {}

  get document(): RichTextDocument {
    return { blocks: this.blocks.length > 0 ? this.blocks : [newBlock()], entityMap: this.entities };
  }

  read(token: Token) {
    this.followLists(token);
    const type = this.blockTypeOf(token);
    if (type) {
      this.given = type === 'unstyled' && token.info ? `${token.info}${token.markup} ` : '';
      this.blocks.push(newBlock(this.given, { type, depth: Math.floor(token.level / 2) }));
    }
    if (token.type === 'inline') this.readText(token.children ?? []);
    if (token.type === 'hr') this.write(token.markup);
    if (token.type === 'fence') this.readCode(token);
  }

  private followLists(token: Token) {
    if (token.type === 'bullet_list_open') this.lists.push('unordered-list-item');
    if (token.type === 'ordered_list_open') {
      const expected = this.blocks.length === 0 ? this.firstNumber : 1;
      // Documents hold no first number: lists with another one stay as they were typed.
      this.lists.push([1, expected].includes(Number(token.attrGet('start') ?? 1)) ? 'ordered-list-item' : 'unstyled');
    }
    if (token.type.endsWith('_list_close')) this.lists.pop();
  }

  /** The type of the block that begins with the token, if one does. */
  private blockTypeOf({ type, tag, level, nesting }: Token) {
    if (type === 'list_item_open') return this.lists.at(-1);
    if (level > 0 || nesting < 0) return undefined;
    if (type === 'fence') return 'code-block';
    if (type === 'blockquote_open') return 'blockquote';
    if (type === 'heading_open') return headings[tag];
    return type === 'paragraph_open' || type === 'hr' ? 'unstyled' : undefined;
  }

  private get last() {
    return this.blocks.at(-1)!;
  }

  /** Returns the range of what was written. */
  private write(text: string) {
    const offset = codePointsIn(this.last.text);
    this.last.text += text;
    return { offset, length: codePointsIn(text) };
  }

  /** What follows inside a quote or an item goes on in its block. */
  private beginLine() {
    if (this.last.text !== this.given) this.write('\n');
  }

  private readCode({ content, info, level }: Token) {
    const code = content.replace(/\n$/, '');
    if (level === 0) {
      this.write(code);
      this.last.data = { language: info.trim() };
      return;
    }
    this.beginLine();
    this.style('CODE', this.write(code));
  }

  private style(style: string, { offset, length }: { offset: number; length: number }) {
    if (length > 0) this.last.inlineStyleRanges.push({ offset, length, style });
  }

  private readText(tokens: Token[]) {
    this.beginLine();
    const open: { offset: number; entity?: RichTextEntity }[] = [];
    for (const token of tokens) {
      const name = token.type.replace(/_(open|close)$/, '');
      const offset = codePointsIn(this.last.text);
      if (token.nesting > 0) {
        open.push({ offset, ...(name === 'link' && { entity: linkTo(token.attrGet('href') ?? '') }) });
      } else if (token.nesting < 0) {
        const { offset: begin, entity } = open.pop()!;
        const range = { offset: begin, length: offset - begin };
        if (styles[name]) this.style(styles[name], range);
        if (entity && range.length > 0) this.last.entityRanges.push({ ...range, key: this.entities.push(entity) - 1 });
      } else if (name === 'softbreak' || name === 'hardbreak') {
        this.write('\n');
      } else {
        const range = this.write(token.content);
        if (styles[name]) this.style(styles[name], range);
      }
    }
  }
}

/** A person is mentioned by a link to "@" and the id. */
const linkTo = (target: string): RichTextEntity =>
  target.startsWith('@')
    ? { type: entityTypes.mention, mutability: 'SEGMENTED', data: { id: target.slice(1) } }
    : { type: entityTypes.link, mutability: 'MUTABLE', data: { url: target } };
