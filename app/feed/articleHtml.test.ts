import { expect, test } from 'vitest';
import { readArticle } from './articleHtml';

const shown = (html: string) =>
  readArticle(html).map((block) =>
    block.kind === 'picture' ? block.address : block.pieces.map(({ text, isBold, address }) => (isBold ? `*${text}*` : text) + (address ? ` → ${address}` : '')).join('|'),
  );

test.each([
  ['paragraphs, however they are laid out', '<div>\n  <p>Một &amp; hai</p>\n  <p>ba<br>  bốn</p></div>', ['Một |&| hai', 'ba|\n|bốn']],
  ['bold words and links in their sentence', '<p>Xem <b>ngay</b> <a href="https://vn/a">ở đây</a>.</p>', ['Xem |*ngay*| |ở đây → https://vn/a|.']],
  ['a picture between two halves of a text', 'a<img src="https://f.vn/1.png">b', ['a', 'https://f.vn/1.png', 'b']],
  ['unclosed elements', '<ul><li>một<li>hai</ul><p><b>ba', ['•  |một', '•  |hai', '*ba*']],
  ['no scripts, frames or styles', '<style>p{}</style><script>alert(1)</script><iframe src="https://x"></iframe><p onclick="x()">a</p>', ['a']],
  ['no addresses that run or read something', '<a href="javascript:alert(1)">a</a><img src="file:///etc/passwd"><img src="data:image/svg+xml,x">', ['a']],
])('an article shows %s', (_, html, blocks) => expect(shown(html)).toEqual(blocks));

test('an article whose elements are never closed is read at once', () => {
  const begun = process.cpuUsage();
  expect(shown('<div>a'.repeat(20_000))).toHaveLength(20_000);
  // In microseconds of this process alone, however busy the machine is.
  expect(process.cpuUsage(begun).user).toBeLessThan(2_000_000);
});
