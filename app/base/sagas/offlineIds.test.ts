import { expect, it } from 'vitest';
import { toPersistent } from '../persistent';
import type { NormalisedPayload, PersistentMap } from '../types';
import { findOfflineId, swapsOf, withServerIds } from './offlineIds';

const sent = toPersistent({
  Entry: { 'e-1': { data: { id: 'e-1', offlineId: 'e-1', createdDate: 1 } } },
  HasEntry: { g: { itemIds: ['e-1'], items: { 'e-1': { data: { pinned: true } } } } },
  HasAttachment: { 'e-1': { itemIds: ['a-1'] } },
  note: 'untouched',
}) as NormalisedPayload;

it('puts the ids of the server wherever the offline ones stood', () => {
  const answer = [{ id: '77', offlineId: 'e-1', timestamp: 5 }, { id: '88', offlineId: 'a-1' }, { id: '9', offlineId: '9' }];
  const rewritten = withServerIds(sent, swapsOf(answer));
  expect(JSON.parse(JSON.stringify(rewritten))).toEqual({
    Entry: { 77: { data: { id: '77', createdDate: 5, timestamp: 5 } } },
    HasEntry: { g: { itemIds: ['77'], items: { 77: { data: { pinned: true } } } } },
    HasAttachment: { 77: { itemIds: ['88'] } },
    note: 'untouched',
  });
  expect((sent.Entry as PersistentMap).has('e-1')).toBe(true);
});

it('finds the record, the lists that name it and the lists that it owns', () => {
  expect(findOfflineId(sent, 'e-1')).toEqual({
    objectKey: 'Entry',
    references: [{ edgeKey: 'HasEntry', parentId: 'g' }, { edgeKey: 'HasAttachment' }],
  });
});
