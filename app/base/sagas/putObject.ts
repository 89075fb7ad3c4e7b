import type { SagaIterator } from 'redux-saga';
import { call, put } from 'redux-saga/effects';
import { MODIFY_STATE_AFTER, MODIFY_STATE_ONLY, modifyStateTypeOf, writesFirst } from '../ActionConstants';
import { OBJECT_API, objectApi } from '../actions';
import { addPayloadToStateWithoutMainStateKey } from '../addPayloadToState';
import { ACTION_TYPE, GET_LIST_TYPE } from '../constants';
import { fetchEntity } from '../fetchEntity';
import { watchEach } from '../keepAlive';
import { objectActions } from '../objectState';
import { isNormalisedPayload } from '../persistent';
import type { ActionCondition, ResultAction, StoreAction } from '../types';

/** By record: when the last change that is on its way or waits has been answered. */
const answered = new Map<string, Promise<void>>();

const modeOf = ({ modifyStateType }: ActionCondition) => modifyStateTypeOf(modifyStateType, 'objectPut');

function* putObject(intent: StoreAction): SagaIterator {
  const mode = modeOf(intent.condition);
  if (writesFirst(mode)) yield call(write, intent);
  if (mode !== MODIFY_STATE_ONLY) yield call(sendInTurn, intent);
}

/** On a weak network an earlier change of the same record could otherwise arrive last, and stay. */
function* sendInTurn(intent: StoreAction): SagaIterator {
  const { api, id, stateKey, header = {} } = intent.condition;
  const record = `${stateKey} ${id}`;
  const before = answered.get(record);
  let end = () => {};
  const own = new Promise<void>((resolve) => (end = resolve));
  answered.set(record, own);
  try {
    if (before) yield call(() => before);
    yield call(fetchEntity, objectApi.put, api!.put.bind(api), intent, id, intent.payload, header);
  } finally {
    end();
    if (answered.get(record) === own) answered.delete(record);
  }
}

function* write({ payload, condition }: StoreAction): SagaIterator {
  const { id, stateKey, statePath, mainStateKey, searchKey, updateBranchType, updateObjectType } = condition;
  if (isNormalisedPayload(payload)) {
    const { NEWER } = GET_LIST_TYPE;
    yield call(addPayloadToStateWithoutMainStateKey, payload, NEWER, ACTION_TYPE.PUT, statePath, mainStateKey, searchKey);
  } else {
    yield put(objectActions.update(id!, payload, stateKey!, statePath, updateBranchType, updateObjectType));
  }
}

/** What was sent is what is written: the answer isn't used. */
function* writeSent({ original }: ResultAction): SagaIterator {
  if (modeOf(original.condition) === MODIFY_STATE_AFTER) yield call(write, original);
}

export const watchPutObject = watchEach(OBJECT_API.PUT_UI, putObject);
export const watchPutObjectSuccess = watchEach(OBJECT_API.PUT.SUCCESS, writeSent);
