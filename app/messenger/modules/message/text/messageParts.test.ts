import { describe, expect, test } from 'vitest';
import { messageParts } from './messageParts';

/** Links as [text](address), emoticons as {number}. */
const shown = (text: string) =>
  messageParts(text)
    .map((part) => (part.kind === 'text' ? part.text : part.kind === 'link' ? `[${part.text}](${part.address})` : `{${part.number}}`))
    .join('');

describe('what a message text is cut into', () => {
  test.each([
    ['chào :)', 'chào {1}'],
    ['chào:) :):)', 'chào:) :):)'],
    [':) :(', '{1} {2}'],
    [':)\nhôm nay\t:(', '{1}\nhôm nay\t{2}'],
    // Codes that contain others, or what markup is made of.
    [':(( :-SS 3:-O >:)(:< <:P :"> *\\o/*', '{20} {42} {50} {85} {36} {9} {86}'],
    [':-d 8-x', ':-d 8-x'],
    ['xem https://binhan.vn/tin?id=1&x=2.', 'xem [https://binhan.vn/tin?id=1&x=2](https://binhan.vn/tin?id=1&x=2).'],
    ['(HTTP://BINHAN.VN), ftp://a/b', '([HTTP://BINHAN.VN](HTTP://BINHAN.VN)), [ftp://a/b](ftp://a/b)'],
    ['họp org.jitsi.meet://hop/1 hoặc http://a.vn :)', 'họp [Tại đây](org.jitsi.meet://hop/1) hoặc [Tại đây](http://a.vn) {1}'],
    ['xhttp://a.vn javascript://alert(1) data:text/html,x', 'xhttp://a.vn javascript://alert(1) data:text/html,x'],
    ['<b>đậm</b> &lt; http://a.vn/"onclick="x', '<b>đậm</b> &lt; [http://a.vn/](http://a.vn/)"onclick="x'],
    ['', ''],
  ])('%j', (text, parts) => expect(shown(text)).toBe(parts));

  test('the first hundred emoticons are pictures, the others are read as they were written', () =>
    expect(shown(':) '.repeat(10_000))).toBe('{1} '.repeat(100) + ':) '.repeat(9_900)));
});
