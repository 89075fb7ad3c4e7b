import type { Map } from 'immutable';
import type { SagaIterator } from 'redux-saga';
import { call, put, select } from 'redux-saga/effects';
import { EDGE_API, OBJECT_API } from '../../base/actions';
import { itemIdsOf } from '../../base/edgeState';
import { startWatchers, watchEach } from '../../base/keepAlive';
import type { MqttAction } from '../../base/mqttHandlers';
import { read } from '../../base/read';
import { resultOf } from '../../base/resultOf';
import { OBJECT_GET } from '../../base/sagas';
import { stateKeys } from '../../base/stateKeys';
import type { ApiError, DecodedAnswer, Id, NormalisedPayload, PersistentMap, PostResult, ResultAction, RootState, StoreAction } from '../../base/types';
import { isDeleted } from '../../base/unconfirmed';
import { group, groupUiAction } from '../../organisation/actions';
import { groupSelectors, hasGroupSelectors, usersSelector } from '../../organisation/selectors';
import { showToast } from '../../platform/toast';
import { globalUiActions } from '../../session/actions';
import { getCompanyId, getEntryError, getListNodeNew, getMeId } from '../../session/selectors';
import { COMMENT_ACTION, ENTRY_ACTION, ENTRY_PIN_UI, ENTRY_UI, TAG, commentUiAction, entry, entryUi, entryUiAction, getFirstReaction, inFeed, PERSONAL_PAGE, uiState } from '../actions';
import { audienceSelector, entrySelector, getPageKey, hasCommentSelectors } from '../selectors';
import { watchFollow, watchSaveRefused } from './follow';

const watchAddedToFeed = watchEach(
  resultOf(OBJECT_API.POST.SUCCESS, ENTRY_ACTION.ADD_FEED),
  function* showInFeed({ payload: [receipt], original }: ResultAction<PostResult, NormalisedPayload>): SagaIterator {
    const posted = (original.payload[stateKeys.Entry] as Map<Id, PersistentMap>).first();
    const state: RootState = yield select();
    if (!receipt || !posted || isDeleted(state, receipt.offlineId)) return;
    const parentId = original.condition.parentId!;
    const key = hasGroupSelectors.getSearchKey(getMeId(state), getCompanyId(state));
    const permissions = hasGroupSelectors.getPermissions(state, key, parentId);
    const roles = hasGroupSelectors.getRoles(state, parentId, key);
    yield put(inFeed.add({ parentId, objEntry: posted.setIn(['data', 'id'], String(receipt.id)), dataCompanion: { permissions, roles } }));
  },
);

const watchAddedToPage = watchEach(
  resultOf(OBJECT_API.POST.SUCCESS, ENTRY_ACTION.ADD_TIMELINE),
  function* showOnPage({ payload: [receipt], original }: ResultAction<PostResult>): SagaIterator {
    const state: RootState = yield select();
    if (!receipt || isDeleted(state, receipt.offlineId)) return;
    const [pageId, id] = [original.condition.parentId!, String(receipt.id)];
    if (getCompanyId(state)) yield put(entry.addEntryBlog(getPageKey(state, pageId), id));
    // The server gives the user's own entries their usual audience, but doesn't answer it.
    const audience = audienceSelector.getAudience(state);
    if (audience && pageId === getMeId(state)) yield put(entry.configs({ id, config: JSON.stringify(audience) }));
  },
);

/** Whoever looks at the newest entries of a group has read them. */
const watchRead = watchEach(
  resultOf(OBJECT_API.GET_LIST.SUCCESS, ENTRY_ACTION.GET_LIST_ENTRY),
  function* countRead({ original: { condition } }: ResultAction): SagaIterator {
    const state: RootState = yield select();
    const [meId, companyId, groupId] = [getMeId(state), getCompanyId(state), condition.parentId!];
    const unread = hasGroupSelectors.getUnread(state, groupId, hasGroupSelectors.getSearchKey(meId, companyId)) ?? 0;
    if (unread > 0 && ['NEWER', 'FIRST'].includes(condition.getType ?? '')) {
      yield put(groupUiAction.refreshUnread(meId, companyId, [groupId]));
    }
    const withNews = getListNodeNew(state);
    if (withNews?.includes(groupId)) yield put(globalUiActions.updateListNodeNew(withNews.filter((id) => id !== groupId)));
  },
);

const watchForbidden = watchEach(
  [ENTRY_ACTION.GET_LIST_ENTRY, TAG.GET_LIST_TAG].map((actionKey) => resultOf(OBJECT_API.GET_LIST.FAILURE, actionKey)),
  function* shutGroup({ payload: error, original: { condition } }: ResultAction<ApiError | undefined>): SagaIterator {
    const groupId = condition.parentId!;
    if (error?.response?.status !== 403 || groupSelectors.getField(yield select(), groupId, 'isInactive')) return;
    yield put(group.update(groupId, true));
  },
);

const isRefused = (error: ApiError | undefined) => [403, 404, 410].includes(error?.response?.status ?? 0);

const watchMissing = watchEach(
  resultOf(OBJECT_API.GET.FAILURE, ENTRY_ACTION.GET_ENTRY),
  function* noteMissing({ payload: error, original: { condition } }: ResultAction<ApiError | undefined>): SagaIterator {
    const state: RootState = yield select();
    // What is there already hasn't gone because an answer is missing.
    if (entrySelector.get(state, condition.id)?.get('data') && !isRefused(error)) return;
    if (!getEntryError(state).includes(condition.id!)) yield put(uiState.addErrorEntry(condition.id!));
  },
);

const isLoaded = resultOf(OBJECT_GET.AFTER_UPDATE_STATE_API_SUCCESS, ENTRY_ACTION.GET_ENTRY);

/** An empty answer is one as well: there is no such entry any more. */
const watchFound = watchEach(isLoaded, function* noteFound(
  { payload, original: { condition } }: ResultAction<DecodedAnswer>,
): SagaIterator {
  const state: RootState = yield select();
  const isThere = Boolean(payload?.[stateKeys.Entry]?.has(condition.id!));
  const isNoted = getEntryError(state).includes(condition.id!);
  if (isThere && isNoted) yield put(uiState.removeErrorEntry(condition.id!));
  if (!isThere && !isNoted) yield put(uiState.addErrorEntry(condition.id!));
});

/** An entry whose comments are refused may be gone, or take none any more. */
const watchCommentRefused = watchEach(
  resultOf(OBJECT_API.POST.FAILURE, COMMENT_ACTION.POST),
  function* askAgain({ payload: error, original }: ResultAction<ApiError | undefined>): SagaIterator {
    const { parentId: entryId = '', grandParentId } = original.condition;
    const state: RootState = yield select();
    if (!isRefused(error) || !entrySelector.get(state, entryId)) return;
    const otype = usersSelector.get(state, grandParentId) ? PERSONAL_PAGE : undefined;
    yield put(entryUiAction.getEntry(entryId, { forceGet: true, otype }));
  },
);

const TOLD_OF: (string | undefined)[] = [ENTRY_ACTION.DELETE, ENTRY_PIN_UI.PIN, ENTRY_PIN_UI.UNPIN];

/** What was to be deleted or pinned stays as it was. The menu has closed by then, and would seem to have done it. */
const watchChangeRefused = watchEach(
  [OBJECT_API.DELETE.FAILURE, OBJECT_API.POST.FAILURE, EDGE_API.DELETE.FAILURE],
  function* sayRefused({ type, payload: error, original }: ResultAction<ApiError | undefined>): SagaIterator {
    const { actionKey, id, stateKey } = original.condition;
    const isDeletion = type === OBJECT_API.DELETE.FAILURE;
    // What has gone already needn't be deleted, and what the server couldn't be told yet will go.
    if (isDeletion && (error?.response?.status === 404 || (yield* read(isDeleted, id)))) return;
    if (TOLD_OF.includes(actionKey) || (isDeletion && stateKey === stateKeys.Comment)) yield call(showToast, 'Đã có lỗi xảy ra');
  },
);

/** An entry comes with its latest comments; the one that it was opened for may be older. */
const watchCommentWanted = watchEach(isLoaded, function* findComment({ payload, original }: ResultAction<DecodedAnswer>) {
  const { id, commentId } = original.condition;
  const comments = payload?.[stateKeys.HasComment]?.get(id!) as PersistentMap | undefined;
  if (commentId && comments && !itemIdsOf(comments).has(commentId)) yield put(commentUiAction.getMidComment(id!, commentId));
});

interface Check {
  /** A notification. */
  data: Map<'data', Map<string, unknown>>;
  commentId?: Id;
}

/** Fetches what a notification tells of. */
const watchChecking = watchEach(ENTRY_UI.CHECKING, function* check({ payload }: StoreAction<Check>): SagaIterator {
  const { data, commentId } = payload;
  const [action, entryId, likedId] = ['action', 'entryId', 'commentId'].map((field) => data.getIn(['data', field]) as string);
  const state: RootState = yield select();
  if (action === 'like') yield put(getFirstReaction(likedId || entryId!));
  if (!commentId) {
    if (action === 'comment' && entrySelector.get(state, entryId)) yield put(commentUiAction.getNewComment(entryId!, { limit: 10 }));
    return;
  }
  const isListed = hasCommentSelectors.getSelf(state).has(entryId!);
  if (isListed && !hasCommentSelectors.getItemIds(state, entryId!).has(commentId)) {
    yield put(commentUiAction.getMidComment(entryId!, commentId));
  }
});

/** Notices name what they are about by the way there: group or page, entry, comment. */
const watchNotices = watchEach<MqttAction>('MQTT_POST_SUCCESS_UPDATE_STATE', function* checkNoticed({ payload }): SagaIterator {
  if (payload.edgeType !== stateKeys.notifyIds) return;
  const records = (payload.body as NormalisedPayload)[stateKeys.notifys] as PersistentMap | undefined;
  for (const record of (records?.values() ?? []) as Iterable<PersistentMap>) {
    const [, entryId, commentId] = record.getIn(['data', 'router'], []) as Iterable<Id>;
    const isAboutEntry = ['like', 'comment'].includes(record.getIn(['data', 'action']) as string);
    if (isAboutEntry && entryId) yield put(entryUi.onChecking(record.mergeIn(['data'], { entryId, commentId })));
  }
});

export const EntryNewSaga = startWatchers(
  watchAddedToFeed,
  watchAddedToPage,
  watchRead,
  watchNotices,
  watchChecking,
  watchFollow,
  watchSaveRefused,
  watchMissing,
  watchForbidden,
  watchFound,
  watchCommentRefused,
  watchChangeRefused,
  watchCommentWanted,
);
