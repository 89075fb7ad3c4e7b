import { Map, isMap } from 'immutable';
import { writesFirst } from '../../base/ActionConstants';
import { OBJECT_API } from '../../base/actions';
import { createReducer, type Handler, type Reducer } from '../../base/reducer';
import { OBJECT_POST } from '../../base/sagas';
import type { Id, NormalisedPayload, PersistentMap, PostResult, StoreAction } from '../../base/types';
import type { FetchStatus } from '../types';

const CORRECTED: Partial<Record<FetchStatus, FetchStatus>> = { posting: 'putting', PostFailed: 'PutFailed' };

/** What was corrected before the server had named it is still to be changed there, however its post goes. */
function owed(state: PersistentMap, id: Id, status: FetchStatus): FetchStatus {
  const isCorrected = Object.values(CORRECTED).includes(state.getIn([id, 'fetchStatus']) as FetchStatus);
  return (isCorrected && CORRECTED[status]) || status;
}

/** Notes in the records of one root key how their posts and edits go. */
export function createFetchStatusReducer(stateKey: string): Reducer {
  const idsIn = (intent: StoreAction | undefined): Id[] => {
    const records = (intent?.payload as NormalisedPayload | undefined)?.[stateKey];
    return isMap(records) ? [...(records as PersistentMap).keys()] : [];
  };
  const mark = (state: PersistentMap, ids: Id[], status: FetchStatus) =>
    ids.reduce((next, id) => (next.has(id) ? next.setIn([id, 'fetchStatus'], owed(next, id, status)) : next), state);

  /** The record itself may follow a moment later. */
  const begin =
    (status: FetchStatus): Handler<PersistentMap> =>
    (state, intent) =>
      writesFirst(intent.condition.modifyStateType)
        ? idsIn(intent).reduce((next, id) => next.setIn([id, 'fetchStatus'], owed(next, id, status)), state)
        : state;
  const end =
    (status: FetchStatus): Handler<PersistentMap> =>
    (state, { original }) =>
      mark(state, idsIn(original as StoreAction), status);

  return createReducer<PersistentMap>(Map(), {
    [OBJECT_API.POST_UI]: begin('posting'),
    [OBJECT_API.PUT_UI]: begin('putting'),
    // The answer to an earlier change, for which this one has waited, says nothing of it.
    [OBJECT_API.PUT.REQUEST]: (state, { payload: intent }) => mark(state, idsIn(intent as StoreAction), 'putting'),
    [OBJECT_API.POST.FAILURE]: end('PostFailed'),
    [OBJECT_API.PUT.FAILURE]: end('PutFailed'),
    [OBJECT_API.PUT.SUCCESS]: end('normal'),
    [OBJECT_POST.AFTER_UPDATE_STATE_API]: (state, { payload, original }) => {
      if (idsIn(original as StoreAction).length === 0) return state;
      const ids = (payload as PostResult).map(({ id }) => String(id));
      return mark(state, ids.filter((id) => state.getIn([id, 'fetchStatus']) !== 'putting'), 'normal');
    },
  });
}
