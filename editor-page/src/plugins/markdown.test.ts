import { expect, test } from 'vitest';
import { plainDocument } from '../../../app/richText/document';
import { EditorState, Modifier, push, rangeIn, readContent, selectedBlock, writeContent } from '../engine';
import { applyMarkdown } from './markdownPlugin';

/** Types letter by letter, as the editor does where no shortcut applies. */
function type(text: string, start = '') {
  let state = EditorState.moveFocusToEnd(EditorState.createWithContent(readContent(plainDocument(start))));
  for (const letter of text) {
    state =
      applyMarkdown(state, letter) ??
      push(state, Modifier.insertText(state.getCurrentContent(), state.getSelection(), letter, state.getCurrentInlineStyle()), 'insert-characters');
  }
  return writeContent(state.getCurrentContent());
}
const looks = (text: string, start?: string) =>
  type(text, start).blocks.map((block) => [block.type, block.text, ...block.inlineStyleRanges.map(({ offset, length, style }) => `${style} ${offset} ${length}`)].join('|'));

test.each([
  ['## Tin', ['header-two|Tin']],
  ['### Tin', ['unstyled|### Tin']],
  ['- a', ['unordered-list-item|a']],
  ['1. a', ['ordered-list-item|a']],
  ['12. a', ['unstyled|12. a']],
  ['> a', ['blockquote|a']],
  ['a *đậm* b', ['unstyled|a đậm b|BOLD 2 3']],
  ['_*a*_ b', ['unstyled|a b|ITALIC 0 1|BOLD 0 1']],
  ['*a* `b`', ['unstyled|a b|BOLD 0 1|CODE 2 1']],
  ['`*a*` `_id_`', ['unstyled|*a* _id_|CODE 0 3|CODE 4 4']],
  ['2 * 3 * 4', ['unstyled|2 * 3 * 4']],
  ['a_b_c', ['unstyled|a_b_c']],
  ['```sql!x', ['code-block|x', 'unstyled|']],
  ['![b](https://a.vn/c.png)', ['unstyled|', 'atomic| ', 'unstyled|']],
])('typing %j', (text, blocks) => expect(looks(text)).toEqual(blocks));

test.each([
  ['-Tin', undefined],
  ['>Tin', 'blockquote'],
])('a space behind the mark of %j', (text, type) => {
  const state = EditorState.createWithContent(readContent(plainDocument(text)));
  const changed = applyMarkdown(EditorState.forceSelection(state, rangeIn(selectedBlock(state).getKey(), 1)), ' ');
  expect(changed && selectedBlock(changed).getType()).toBe(type);
});

test('a link is made where it is typed, and nothing else changes', () => {
  const { blocks, entityMap } = type('[tại đây](https://a.vn "Tin")!', '[x](y) ');
  expect(blocks[0]!.text).toBe('[x](y) tại đây !');
  expect(blocks[0]!.entityRanges).toEqual([{ offset: 7, length: 7, key: 0 }]);
  expect(entityMap[0]).toEqual({ type: 'LINK', mutability: 'MUTABLE', data: { url: 'https://a.vn', href: 'https://a.vn', title: 'Tin' } });
});
