import { expect, test } from 'vitest';
import { markdownToDraft } from '../../app/richText/markdown';
import { readContent, writeContent } from './engine';

test('code of an older post stays code in each of its lines', () => {
  const { blocks } = writeContent(readContent(markdownToDraft('```\nnếu {\n\ta\n```')));
  expect(blocks.map(({ type, text }) => [type, text])).toEqual([['code-block', 'nếu {'], ['code-block', '\ta']]);
});
