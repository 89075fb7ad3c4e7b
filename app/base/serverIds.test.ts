import { expect, it } from 'vitest';
import { nameRecord, rowKeysOf } from './serverIds';

it('keeps a row when its record is named, and never gives two rows one key', () => {
  const keysOf = (ids: string[]) => ids.map(rowKeysOf(ids));
  nameRecord('e-1', '7');
  expect(keysOf(['8', '7'])).toEqual(['8', 'e-1']);
  expect(keysOf(['e-1', '7'])).toEqual(['e-1', '7']);
});
