import { isMap } from 'immutable';
import type { SagaIterator } from 'redux-saga';
import { call, put } from 'redux-saga/effects';
import { OBJECT_API, objectApi } from '../actions';
import { addPayloadToState } from '../addPayloadToState';
import { ACTION_TYPE, GET_LIST_TYPE } from '../constants';
import { fetchEntity, tell } from '../fetchEntity';
import { watchEach } from '../keepAlive';
import { isNormalisedPayload } from '../persistent';
import { read } from '../read';
import type { ActionCondition, ResultAction, StoreAction } from '../types';
import { bringUpToDate, noteAsked } from './bringUpToDate';

export const OBJECT_GET = { AFTER_UPDATE_STATE_API_SUCCESS: 'OBJECT_GET_API_SUCCESS_UPDATE_STATE' };

/** By address: the conditions of the requests that are out. */
const inFlightObjectGets = new Map<string, ActionCondition>();

const addressOf = ({ condition: { api, id } }: StoreAction) => api!.uriCompile({ id });

export function getIsFinished(intent: StoreAction) {
  inFlightObjectGets.delete(addressOf(intent));
}

/** Has a later request for the same object hear how the one that is out ends. */
function hearOf(out: ActionCondition, late: ActionCondition) {
  for (const outcome of ['fetchIsSuccess', 'fetchIsError'] as const) {
    const [first, then] = [out[outcome], late[outcome]];
    if (then) out[outcome] = (...told) => {
      void then(...told);
      return first?.(...told);
    };
  }
}

/** A change can reach the state before the record, such as that somebody is online, but not their name. Then the id is missing. */
const isWhole = (held: unknown) => Boolean(held) && !(isMap(held) && held.has('data') && !held.hasIn(['data', 'id']));

function* getObject(intent: StoreAction): SagaIterator {
  const { condition } = intent;
  const { api, id, header = {}, forceGet = false, selector } = condition;
  const address = addressOf(intent);
  const out = inFlightObjectGets.get(address);
  if (out) {
    hearOf(out, condition);
    yield call(tell, condition.fetchIsFinished, { rejected: true });
    return;
  }
  if (!forceGet && isWhole(yield* read(selector!.get!, id))) return;
  condition.getIsFinished = getIsFinished;
  inFlightObjectGets.set(address, condition);
  yield call(noteAsked, intent);
  yield call(fetchEntity, objectApi.get, api!.get.bind(api), intent, id, intent.payload, header);
}

function* mergeObject({ payload, original }: ResultAction<{ status?: number }>): SagaIterator {
  const { getType = GET_LIST_TYPE.OLDER, statePath, mainStateKey, searchKey, searchStateKeys } = original.condition;
  if (!payload?.status && isNormalisedPayload(payload)) {
    const news = yield* bringUpToDate(payload, original);
    yield call(addPayloadToState, news, getType, ACTION_TYPE.GET, statePath, mainStateKey, searchKey, searchStateKeys);
  }
  yield put({ type: OBJECT_GET.AFTER_UPDATE_STATE_API_SUCCESS, payload, original });
}

export const watchGetObject = watchEach(OBJECT_API.GET_UI, getObject);
export const watchGetObjectSuccess = watchEach(OBJECT_API.GET.SUCCESS, mergeObject);
