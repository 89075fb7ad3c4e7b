import { OrderedSet } from 'immutable';
import { expect, test } from 'vitest';
import { summarise } from './summarise';

test.each([
  { ids: ['me'], total: 1, names: ['me'], rest: 0 },
  { ids: ['me', 'a'], total: 2, names: ['me', 'a'], rest: 0 },
  { ids: ['a', 'me', 'b'], total: 6, names: ['me', 'a'], rest: 4 },
  { ids: ['a', 'b'], total: 2, names: ['a'], rest: 1 },
  { ids: ['a', 'b', 'me'], total: 3, names: ['me', 'a'], rest: 1 },
])('of $ids and $total in all, $names are named', ({ ids, total, names, rest }) => {
  const line = summarise(OrderedSet(ids), 'me', total);
  expect({ names: [line.isMine && 'me', line.otherId].filter(Boolean), rest: line.rest }).toEqual({ names, rest });
});
