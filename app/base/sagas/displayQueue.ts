import { buffers, type Channel, type SagaIterator } from 'redux-saga';
import { actionChannel, call, put, take } from 'redux-saga/effects';
import { handle } from '../keepAlive';
import { read } from '../read';
import { stateKeys } from '../stateKeys';
import type { ActionCondition, Id, RootState, StoreAction } from '../types';

interface Shown {
  objectId: Id;
  /** Makes the intent that asks for the object. */
  getAction: (objectId: Id, condition: ActionCondition) => StoreAction;
  condition: ActionCondition;
}

type DisplayMessage = StoreAction<Shown & { status: 'mount' | 'unmount' }>;

/** Objects that are shown and may be missing, in the order in which they came on screen. */
let displayQueue: Shown[] = [];
const counts = new Map<Id, number>();

/** How many components show an object. */
export const objectRenderCounter = {
  getCount: (_state: unknown, id: Id) => counts.get(id),
  doAddObjectData: (id: Id) => void counts.set(id, 1),
  doUpdateCountObjectRender: (id: Id, count: number) => void counts.set(id, count),
};

export function forgetQueued(id: Id) {
  displayQueue = displayQueue.filter(({ objectId }) => objectId !== id);
}

const getOwnId = (state: RootState) => state.getIn([stateKeys.meId, 'id']) as Id | undefined;

function* display({ payload }: DisplayMessage): SagaIterator {
  const { objectId, getAction, status, condition } = payload;
  const isMe = objectId === (yield* read(getOwnId));
  const count = counts.get(objectId) ?? 0;
  if (condition?.forceGet) yield put(getAction(objectId, condition));
  else if (status === 'mount' && count === 0 && !isMe) displayQueue.push({ objectId, getAction, condition });
  if (!isMe) {
    if (status === 'mount') counts.set(objectId, count + 1);
    else if (count > 0) counts.set(objectId, count - 1);
  }
  yield call(drain);
}

/** Asks for what is queued, without waiting for any answer. */
function* drain(): SagaIterator {
  for (let next = displayQueue.shift(); next; next = displayQueue.shift()) {
    yield put(next.getAction(next.objectId, next.condition));
  }
}

export function* watchObjectDisplay(): SagaIterator {
  const messages = (yield actionChannel('DECORATE_GET_OBJECT', buffers.sliding(500))) as Channel<DisplayMessage>;
  for (;;) yield call(handle<DisplayMessage>, display, (yield take(messages)) as DisplayMessage);
}
