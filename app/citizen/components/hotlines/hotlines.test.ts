import { expect, test } from 'vitest';
import { findHotlines, readHotlines } from './hotlines';

const records = [{ name: 'Công an', phone: '113' }, { name: 'Cứu hỏa', phone: 114 }, { name: 'Điện lực', phone: '0274' }];
const names = (lines: { name: string }[]) => lines.map(({ name }) => name);

test.each([
  ['by place', { listNumbers: records, numbersSOS: [2, 0] }, ['Điện lực', 'Công an']],
  ['by key', { listNumbers: { a: records[0], b: records[1] }, numbersSOS: ['b'] }, ['Cứu hỏa']],
  ['places that name none', { listNumbers: records, numbersSOS: [7, 'length', null, 1] }, ['Cứu hỏa']],
  ['no numbers', { numbersSOS: [0] }, []],
  ['no settings', undefined, []],
])('the first numbers: %s', (_, config, expected) => expect(names(readHotlines(config, 'numbersSOS').first)).toEqual(expected));

test('all numbers are found as people type, not only the first', () => {
  const { all } = readHotlines({ listNumbers: records, numbersSOS: [0] }, 'numbersSOS');
  expect(['DIEN', 'cứu', 'xyz', ''].map((text) => findHotlines(all, text).length)).toEqual([1, 1, 0, 3]);
  expect(all[1]!.phone).toBe('114');
});
