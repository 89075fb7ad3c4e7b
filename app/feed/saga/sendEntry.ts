import type { SagaIterator } from 'redux-saga';
import { call, select } from 'redux-saga/effects';
import { isTemporaryId } from '../../base/edgeState';
import { read } from '../../base/read';
import type { ActionCondition, Id, NormalisedPayload, RootState } from '../../base/types';
import { sendWithFiles } from '../../files/saga';
import { getMeId } from '../../session/selectors';
import { ENTRY_ACTION, entryUiAction } from '../actions';
import { sendCorrection } from '../corrections/saga';
import { entrySelector, getEntryPayload, getPageKey } from '../selectors';

type Callbacks = [onSuccess?: ActionCondition['fetchIsSuccess'], onFailure?: ActionCondition['fetchIsError']];

/** State lists a page's entries under a key of its own; the server knows the page by its bare id. */
export function* postToPage(pageId: Id, entryKey: Id, payload: NormalisedPayload, ...[onSuccess, onFailure]: Callbacks): SagaIterator {
  const searchKey = yield* read(getPageKey, pageId);
  const meId = yield* read(getMeId);
  yield call(sendWithFiles, entryUiAction.addTimeline(meId, pageId, entryKey, payload, onSuccess, onFailure, { searchKey }));
}

/** The page that a browser shows; a phone has no address. */
export const currentBlogId = () => decodeURIComponent(/^\/blog\/([^/]+)$/.exec(globalThis.location?.pathname ?? '')?.[1] ?? '');

export function* changeOnPage(pageId: Id, entryId: Id, payload: NormalisedPayload, ...[onSuccess, onFailure]: Callbacks): SagaIterator {
  const page = currentBlogId() || pageId;
  const actionKey = ENTRY_ACTION.PUT_ENTRY;
  const change = entryUiAction.updateTimeline(pageId, page, entryId, payload, onSuccess, onFailure, { actionKey });
  yield call(sendCorrection, change, () => sendHeldEntry(pageId, entryId));
}

export function* changeInGroup(groupId: Id, entryId: Id, payload: NormalisedPayload, ...[onSuccess, onFailure]: Callbacks): SagaIterator {
  const change = entryUiAction.update(groupId, entryId, payload, onSuccess, onFailure, ENTRY_ACTION.PUT_ENTRY);
  yield call(sendCorrection, change, () => sendHeldEntry(groupId, entryId));
}

/** Sends an entry as state holds it: as a new one until the server has named it. */
export function* sendHeldEntry(parentId: Id, entryId: Id): SagaIterator {
  const state: RootState = yield select();
  const entry = getEntryPayload(state, parentId, entryId);
  const isOnPage = entrySelector.isOnPage(state, entryId);
  if (!isTemporaryId(entryId)) yield call(isOnPage ? changeOnPage : changeInGroup, parentId, entryId, entry);
  else if (isOnPage) yield call(postToPage, parentId, entryId, entry);
  else yield call(sendWithFiles, entryUiAction.add(parentId, entryId, entry));
}
