import { Map, OrderedSet } from 'immutable';
import { expect, test } from 'vitest';
import { threadFaces } from './threadFaces';

const sent = (times: Record<string, number>) =>
  Map(Object.entries(times).map(([id, lastSent]) => [id, Map({ data: Map({ lastSent }) })]));

test.each([
  ['the other of a direct thread', 'chat', ['me', 'an'], {}, ['an']],
  ['the other when listed first', 'chat', ['an', 'me'], {}, ['an']],
  ['me, alone in a direct thread', 'chat', ['me'], {}, ['me']],
  ['both of a small group', 'group', ['me', 'an'], { an: 1, me: 2 }, ['me', 'an']],
  ['the first three of a group whose times are not known', 'group', ['a', 'b', 'c', 'd'], { d: 9, c: 8 }, ['a', 'b', 'c']],
  ['the last three to have written', 'group', ['a', 'b', 'c', 'd'], { a: 1, b: 4, c: 2, d: 3 }, ['b', 'd', 'c']],
  ['nobody while the members are missing', undefined, [], {}, []],
] as const)('shows %s', (_, kind, ids, times, faces) => {
  expect(threadFaces(kind, { ids: OrderedSet<string>(ids), items: sent(times), meId: 'me' })).toEqual(faces);
});
