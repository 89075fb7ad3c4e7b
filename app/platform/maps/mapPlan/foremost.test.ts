import { expect, it } from 'vitest';
import { foremost, placeAll } from './foremost';

it('shows the southernmost of those that hide each other, and whoever is chosen', () => {
  const placed = placeAll([10.98002, 10.98, 10.98001].map((latitude) => ({ id: String(latitude), latitude, longitude: 106.66 })));
  const shown = (chosenId?: string) => foremost(placed, 2 ** -16, chosenId).map(({ symbol }) => symbol.id);
  expect(shown()).toEqual(['10.98']);
  expect(shown('10.98002')).toEqual(['10.98', '10.98002']);
});

it('lets others join those that stand there already as the map comes nearer', () => {
  const street = [7, 6, 5, 4, 3, 2, 1, 0].map((y) => ({ symbol: { id: String(y), latitude: 0, longitude: 0 }, x: 0, y }));
  const shown = (cell: number) => foremost(street, cell, undefined).map(({ y }) => y);
  expect([8, 4, 2, 1].map(shown)).toEqual([[7], [7, 3], [7, 5, 3, 1], [7, 6, 5, 4, 3, 2, 1, 0]]);
});
