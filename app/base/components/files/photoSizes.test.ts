import { expect, test } from 'vitest';
import type { AttachedFile } from './files';
import { fillingSize, photoAddress, photoSize } from './photoSizes';

const photo = (width?: number, height?: number) => ({ width, height }) as AttachedFile;

test.each([
  ['wide', [photo(1200, 800)], 241, 160],
  ['high and narrow', [photo(100, 400)], 36, 145],
  ['small', [photo(100, 100)], 100, 100],
  ['high', [photo(300, 1000)], 241, 803],
  ['of unknown size', [photo()], 87, 145],
  ['as high as a tower', [photo(300, 1e9)], 241, 1000],
  ['as narrow as a line', [photo(5, 3000)], 24, 145],
  ['two', [photo(), photo()], 115, 69],
  ['three', [photo(), photo(), photo()], 75, 45],
  ['four', [photo(), photo(), photo(), photo()], 115, 69],
])('photo size: %s', (_, photos, width, height) => expect(photoSize(photos)).toEqual({ width, height }));

test.each([
  ['larger than the room', [photo(1200, 900)], 380, 285],
  ['small', [photo(100, 50)], 100, 50],
  ['a tower', [photo(900, 9000)], 380, 475],
  ['two', [photo(), photo()], 188, 188],
  ['eight', Array.from({ length: 8 }, () => photo()), 124, 124],
])('photos that fill a width of 380: %s', (_, photos, width, height) => expect(fillingSize(photos, 380)).toEqual({ width, height }));

test('only the file service is asked for a reduced picture', () => {
  const size = { width: 75, height: 45 };
  expect(photoAddress('https://f.vn/1?v=1', size, false)).toBe('https://f.vn/1?v=1&width=75&height=45');
  expect(photoAddress('https://f.vn/1?v=1', size, true)).toBe('https://f.vn/1?v=1');
  expect(photoAddress('blob:https://f.vn/1', size, false)).toBe('blob:https://f.vn/1');
});
