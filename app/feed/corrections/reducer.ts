import { Map } from 'immutable';
import { writesFirst } from '../../base/ActionConstants';
import { OBJECT_API } from '../../base/actions';
import { isTemporaryId } from '../../base/edgeState';
import { isRefused } from '../../base/isRefused';
import { toMap } from '../../base/persistent';
import { createReducer, type Handler, type Reducer } from '../../base/reducer';
import { OBJECT_POST } from '../../base/sagas';
import type { Id, NormalisedPayload, PersistentMap, PostResult, StoreAction } from '../../base/types';
import type { FetchStatus } from '../types';
import { correctedTimeOf } from './texts';

type Note = (record: PersistentMap, id: Id) => PersistentMap;

const note = (status: FetchStatus): Note => (record) => record.set('fetchStatus', status);

/** What the server hasn't named can only be changed here, and is sent as before. */
const noteCorrection: Note = (record, id) => (isTemporaryId(id) ? record : record.delete('refused').set('fetchStatus', 'putting'));

/** Notes in the records of one root key how their posts and corrections go. */
export function createFetchStatusReducer(stateKey: string): Reducer {
  const recordsIn = (intent: unknown) =>
    toMap(((intent as StoreAction | undefined)?.payload as NormalisedPayload | undefined)?.[stateKey]) as Map<Id, PersistentMap>;
  const mark = (state: PersistentMap, ids: Iterable<Id>, change: Note) =>
    [...ids].reduce((next, id) => (next.has(id) ? next.update(id, (record) => change(record as PersistentMap, id)) : next), state);

  /** The record itself may follow a moment later. */
  const begin =
    (change: Note): Handler<PersistentMap> =>
    (state, intent) =>
      writesFirst(intent.condition.modifyStateType)
        ? recordsIn(intent).reduce((next, _, id) => next.update(id, Map(), (record) => change(record as PersistentMap, id)), state)
        : state;
  /** One that has been corrected again shows that, and sends it next: the answer to the one before says nothing of it. */
  const shownOf = (state: PersistentMap, intent: unknown) =>
    recordsIn(intent).filter((sent, id) => correctedTimeOf(sent) === correctedTimeOf(state.get(id) as PersistentMap)).keys();

  return createReducer<PersistentMap>(Map(), {
    [OBJECT_API.POST_UI]: begin(note('posting')),
    [OBJECT_API.PUT_UI]: begin(noteCorrection),
    [OBJECT_API.POST.FAILURE]: (state, { original }) => mark(state, recordsIn(original).keys(), note('PostFailed')),
    [OBJECT_API.PUT.FAILURE]: (state, { payload: error, original }) => {
      const refused = isRefused(error) && Map((original as StoreAction<object>).payload);
      return mark(state, shownOf(state, original), (record) => record.merge({ fetchStatus: 'PutFailed', ...(refused && { refused }) }));
    },
    [OBJECT_API.PUT.SUCCESS]: (state, { original }) => mark(state, shownOf(state, original), note('normal')),
    [OBJECT_POST.AFTER_UPDATE_STATE_API]: (state, { payload, original }) =>
      recordsIn(original).isEmpty() ? state : mark(state, (payload as PostResult).map(({ id }) => String(id)), note('normal')),
  });
}
