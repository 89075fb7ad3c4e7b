import { expect, it } from 'vitest';
import { objectActions, objectReducer } from './objectState';
import { convert } from './persistent';
import type { PersistentMap } from './types';

it("the client's copy of a new record never replaces the one that the server has told of meanwhile", () => {
  const copy = { temporary: true, data: { id: 'e-1', offlineId: 'e-1', title: 'as written', draft: true, correctedTime: undefined } };
  const told = { version: 2, data: { id: '5', title: 'as stored' } };
  const swap = (state: object) =>
    (objectReducer(convert(state) as PersistentMap, objectActions.updateNewId('e-1', '5', 'Entry')).get('5') as PersistentMap).toJS();
  expect(swap({ 'e-1': copy })).toEqual({ ...copy, data: { ...copy.data, id: '5' } });
  expect(swap({ 'e-1': copy, 5: told })).toEqual({ ...told, data: { ...copy.data, ...told.data } });
});
