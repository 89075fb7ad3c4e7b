import { entityTypes } from '../../../app/richText/document';
import { EditorState, Modifier, push, rangeIn, selectedBlock, spliceBlocks, withData, type ContentBlock, type ContentState } from '../engine';
import type { EditorAccess, EditorPlugin } from '../host/plugin';
import { addEntity, insertMarkedText } from '../operations/insertions';
import { emptyLine } from '../table/cells';
import { lineData } from '../table/editing';

const blockMarks = new Map([
  ['# ', 'header-one'],
  ['## ', 'header-two'],
  ['* ', 'unordered-list-item'],
  ['- ', 'unordered-list-item'],
  ['> ', 'blockquote'],
]);
const NUMBER = /^\d\. $/;
const CODE_FENCE = /^```([\w-]*)\s*$/;
/** Of a picture when "!" stands before it. */
const LINK = /(!?)\[([^\]]*)\]\(([^)"]+?)(?: "([^"]+)")?\)$/;
/** Between two such marks, as a word of its own; "2 * 3 * 4" is none. */
const STYLED = /(?<=^|\s)([*_~`])(\S|\S.*\S)\1$/;
const styles: Record<string, string> = { '*': 'BOLD', _: 'ITALIC', '~': 'STRIKETHROUGH', '`': 'CODE' };

/** Turns marks into what they stand for, once the last of them is typed. */
export function markdownPlugin(): EditorPlugin {
  let access: EditorAccess;
  return {
    initialize: (given) => void (access = given),
    handleBeforeInput(typed, state) {
      const changed = applyMarkdown(state, typed);
      if (!changed) return 'not-handled';
      access.setEditorState(changed);
      return 'handled';
    },
  };
}

export function applyMarkdown(state: EditorState, typed: string): EditorState | undefined {
  const selection = state.getSelection();
  const block = selectedBlock(state);
  const caret = selection.getStartOffset();
  if (!selection.isCollapsed() || block.getType() === 'code-block' || isInLink(state.getCurrentContent(), block, caret)) return undefined;

  const text = block.getText().slice(0, caret) + typed;
  const type = blockMarks.get(text) ?? (NUMBER.test(text) ? 'ordered-list-item' : undefined);
  // A hyphen or a number before a text that is there can be meant as such.
  const mayBeText = type?.endsWith('list-item') && caret !== block.getLength();
  if (type && !mayBeText && block.getType() === 'unstyled') return changeBlock(state, block, caret, type);

  const language = CODE_FENCE.exec(block.getText())?.[1];
  // Behind a code fence, that is.
  const isNamingLanguage = /[\w-]/.test(typed) || caret < block.getText().trimEnd().length;
  if (language !== undefined && !isNamingLanguage) return beginCode(state, block, language);

  // A step of its own, so that undoing what the marks do leaves them as they were typed.
  const write = () => push(state, Modifier.insertText(state.getCurrentContent(), selection, typed, state.getCurrentInlineStyle()), 'insert-characters');
  const link = typed === ')' && LINK.exec(text);
  if (link) return insertLink(write(), block.getKey(), link);
  const styled = findStyled(block, text);
  return styled ? styleTexts(write(), styled) : undefined;
}

function isInLink(content: ContentState, block: ContentBlock, place: number) {
  const key = block.getEntityAt(place);
  return key !== null && content.getEntity(key).getType() === entityTypes.link;
}

function changeBlock(state: EditorState, block: ContentBlock, markLength: number, type: string) {
  const key = block.getKey();
  const removed = Modifier.removeRange(state.getCurrentContent(), rangeIn(key, 0, markLength), 'backward');
  return push(state, Modifier.setBlockType(removed, rangeIn(key, 0), type), 'change-block-type', rangeIn(key, 0));
}

function beginCode(state: EditorState, block: ContentBlock, language: string) {
  const content = state.getCurrentContent();
  const place = content.getBlocksAsArray().indexOf(block);
  const code = withData(emptyLine({}), { ...block.getData().toObject(), ...(language && { language }) }).set('type', 'code-block') as ContentBlock;
  const changed = spliceBlocks(content, place, 1, [code, emptyLine(lineData(block))]);
  return push(state, changed, 'split-block', rangeIn(code.getKey(), 0));
}

function insertLink(state: EditorState, key: string, { index, 0: { length }, 1: mark, 2: text = '', 3: url, 4: title }: RegExpExecArray) {
  const range = rangeIn(key, index, index + length);
  if (mark) {
    const removed = Modifier.removeRange(state.getCurrentContent(), range, 'backward');
    return addEntity(push(state, removed, 'insert-image', rangeIn(key, index)), { alt: text, src: url, ...(title && { title }) }, entityTypes.image);
  }
  const data = { url, href: url, ...(title && { title }) };
  return insertMarkedText(state, range, text || url!, { type: entityTypes.link, mutability: 'MUTABLE', data }, 'insert-link');
}

function findStyled(block: ContentBlock, text: string) {
  const found = STYLED.exec(text);
  if (!found || (found[1] === '`' && found[2]!.includes('`'))) return null;
  // In code marks stand for themselves.
  return block.getInlineStyleAt(found.index).has('CODE') ? null : found;
}

/** What stands between two marks may have marks of its own. */
function styleTexts(state: EditorState, found: RegExpExecArray): EditorState {
  const styled = styleText(state, selectedBlock(state).getKey(), found);
  const block = selectedBlock(styled);
  const inner = findStyled(block, block.getText().slice(0, styled.getSelection().getStartOffset()));
  return inner ? styleTexts(styled, inner) : styled;
}

function styleText(state: EditorState, key: string, { index: start, 1: mark, 2: text }: RegExpExecArray) {
  const end = start + text!.length;
  const style = styles[mark!]!;
  let content = Modifier.removeRange(state.getCurrentContent(), rangeIn(key, end + 1, end + 2), 'backward');
  content = Modifier.removeRange(content, rangeIn(key, start, start + 1), 'backward');
  const range = rangeIn(key, start, end);
  // Code is nothing but code.
  content = style === 'CODE' ? Modifier.replaceText(content, range, text!) : content;
  const styled = push(state, Modifier.applyInlineStyle(content, range, style), 'change-inline-style-markdown');
  const after = EditorState.forceSelection(styled, rangeIn(key, end));
  return EditorState.setInlineStyleOverride(after, after.getCurrentInlineStyle().clear());
}
