import { expect, test } from 'vitest';
import { parseQuoteContent } from '../../../messenger/quotes';
import { convert } from '../../persistent';
import type { PersistentMap } from '../../types';
import { readFile, readFiles } from './files';

const file = (url: string, isLocal?: boolean) => ({ isLocal, data: { url, mime: 'image/png' } });

test('a file is read from this phone only if it was chosen here', () => {
  const others = ['https://f.vn/1?v=1', 'file:///data/storage', 'content://media/1', '/data/storage', 'blob:https://f.vn/1', 'data:,a', ''];
  const addresses = others.map((url) => readFile('1', convert(file(url)))?.url);
  expect(addresses).toEqual(['https://f.vn/1?v=1', ...Array(6).fill(undefined)]);
  expect(readFile('1', convert(file('file:///photo', true)))?.url).toBe('file:///photo');

  const quote = JSON.stringify({ data: { attachment: { 1: file('file:///data/storage', true), 2: file('https://f.vn/2') } } });
  const { quote: quoted } = parseQuoteContent(`&lt;quote&gt;${quote}&lt;&#x2f;quote&gt; Vâng`) as unknown as { quote: PersistentMap };
  expect(readFiles(quoted.get('data')).map(({ url }) => url)).toEqual(['https://f.vn/2']);
});
