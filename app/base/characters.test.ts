import { expect, test } from 'vitest';
import { beginningOf } from './characters';

test.each([
  ['a short text', 'Chào', 4, 'Chào'],
  ['a word', 'Xin chào', 6, 'Xin'],
  ['a link', 'xem https://a.vn/tin\nnhé', 12, 'xem'],
  ['a link that ends there', 'xem https://a.vn nhé', 16, 'xem https://a.vn'],
  ['a family, where no word ends', '👨‍👩‍👧👨‍👩‍👧', 11, '👨‍👩‍👧'],
  ['an accent, where no word ends before', 'a'.repeat(2999) + 'e\u0301', 3000, 'a'.repeat(2999)],
])('the beginning of a text takes %s whole or not at all', (_, text, length, beginning) =>
  expect(beginningOf(text, length)).toBe(beginning));
