import { is } from 'immutable';
import type { Action } from 'redux';
import type { SagaIterator } from 'redux-saga';
import { call, put, select, take } from 'redux-saga/effects';
import { OBJECT_API } from '../../base/actions';
import { startWatchers, watchEach } from '../../base/keepAlive';
import type { Id, ResultAction, RootState, StoreAction } from '../../base/types';
import { getMeId } from '../../session/selectors';
import * as requests from '../actions/reactionRequests';
import { buildReactionBody, REACTION, reaction, type ReactionChange } from '../actions/reactions';
import { reactionCodeSelector, reactionTypesSelector } from '../selectors';

const { POST, DELETE } = OBJECT_API;

const myReaction = (state: RootState, objectId: Id) =>
  reactionCodeSelector.getReactType(state, objectId, getMeId(state), 0) ?? 0;

/** By object: the reaction that it is to have, while a change is on its way to the server. */
const wanted = new Map<Id, number>();

/** Shows a change at once. Requests of one object go one after the other: a quick second thought must not be overtaken. */
function* react({ payload: { parentId, type, header } }: StoreAction<ReactionChange>): SagaIterator {
  let stored = myReaction(yield select(), parentId);
  if (type === stored) return;
  yield call(show, parentId, type);
  const isSending = wanted.has(parentId);
  wanted.set(parentId, type);
  if (isSending) return;
  try {
    for (let next = type; next !== stored; next = wanted.get(parentId)!) {
      if (yield call(send, parentId, next, header)) stored = next;
      else if (next === wanted.get(parentId)) return yield call(show, parentId, stored);
    }
  } finally {
    wanted.delete(parentId);
  }
}

function* show(parentId: Id, type: number): SagaIterator {
  const state: RootState = yield select();
  const before = myReaction(state, parentId);
  const totalOf = (code: number) => reactionTypesSelector.getTotalByType(state, parentId, code) ?? 0;
  const present = reactionTypesSelector.getItemIds(state, parentId);
  const left = totalOf(before) === 1 ? present.delete(String(before)) : present;
  const next = type === 0 ? left : left.add(String(type));
  if (!is(next, present)) yield put(reaction.updateListTypes(parentId, next));
  if (type !== 0) yield put(reaction.updateTotal(parentId, type, totalOf(type) + 1));
  if (before !== 0) yield put(reaction.updateTotal(parentId, before, Math.max(totalOf(before) - 1, 0)));
  yield put(reaction.updateMeReactType(parentId, getMeId(state), type));
}

/** Whether the server has taken the change. */
function* send(parentId: Id, type: number, header: ReactionChange['header']): SagaIterator<boolean> {
  const body = buildReactionBody(getMeId(yield select()), parentId, type);
  const [post, remove] = header
    ? [requests.postReactionHome, requests.deleteReactionHome]
    : [requests.postReaction, requests.deleteReaction];
  const intent = type === 0 ? remove(parentId, header) : post(parentId, body, header);
  yield put(intent);
  const results = [POST.SUCCESS, POST.FAILURE, DELETE.SUCCESS, DELETE.FAILURE];
  const answer: Action = yield take((action: Action) => results.includes(action.type) && (action as ResultAction).original === intent);
  return answer.type === POST.SUCCESS || answer.type === DELETE.SUCCESS;
}

export const ReactionSaga = startWatchers(watchEach(REACTION.UPDATE_REACT_TYPE, react));
