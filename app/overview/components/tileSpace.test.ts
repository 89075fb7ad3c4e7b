import { expect, test } from 'vitest';
import { tileSpace } from './tileSpace';

const WIDTH = 360;
/** How many tiles fill each row, when a row holds what fits. */
function rowsOf(count: number) {
  const rows: number[] = [];
  let room = 0;
  for (let index = 0; index < count; index++) {
    const { width } = tileSpace(index, count, WIDTH);
    if (width > room) {
      rows.push(0);
      room = WIDTH;
    }
    rows[rows.length - 1]! += 1;
    room -= width;
  }
  return rows;
}

test('a few apps stand in even rows, drawn towards the middle', () => {
  expect([1, 2, 3, 4, 5, 6, 7, 8].map(rowsOf)).toEqual([[1], [2], [1, 2], [2, 2], [2, 3], [3, 3], [3, 3, 1], [3, 3, 2]]);
  expect(tileSpace(1, 3, WIDTH)).toEqual({ width: 180, paddingLeft: 60, paddingRight: 5 });
  expect(tileSpace(2, 3, WIDTH)).toEqual({ width: 180, paddingLeft: 5, paddingRight: 60 });
});
