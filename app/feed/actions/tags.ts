import { MODIFY_STATE_BEFORE } from '../../base/ActionConstants';
import { createActionNoAppID, edgeApi, objectApi } from '../../base/actions';
import { secondTry } from '../../base/conditions';
import { toPersistent } from '../../base/persistent';
import { requireArguments } from '../../base/requireArguments';
import { stateKeys } from '../../base/stateKeys';
import type { ActionCondition, Id, NormalisedPayload } from '../../base/types';
import { tagEdgeApi, tagObjectApi, tagObjectsApi } from '../api';
import { tagIdsSelector, tagSelector } from '../selectors';

export const HAS_TAG_UI = {
  UPDATE: 'HAS_TAG_UI_UPDATE',
  ADD: 'HAS_TAG_UI_ADD',
  CHANGE_VIEW: 'HAS_TAG_CHANGE_VIEW',
  // For other clients; nothing here listens.
  REMOVE: 'HAS_TAG_UI_REMOVE',
  UPDATE_TAG_ENTRY: 'UPDATE_TAG_ENTRY',
};

export const hasTagUi = {
  updateRoot: (rootId: Id, data: unknown) => createActionNoAppID(HAS_TAG_UI.UPDATE, { rootId, data }),
  /** Puts a tag first among those of its parent: the group, or another tag. */
  updateAdd: (id: Id, groupId: Id, parentId: Id) => createActionNoAppID(HAS_TAG_UI.ADD, { id, groupId, parentId }),
  changeView: (groupId: Id, viewType: unknown) => createActionNoAppID(HAS_TAG_UI.CHANGE_VIEW, { groupId, viewType }),
  // For other clients; nothing here listens.
  updateTagEntry: (groupId: Id, entryId: Id, tagIds: Iterable<Id>) =>
    createActionNoAppID(HAS_TAG_UI.UPDATE_TAG_ENTRY, { groupId, entryId, tagIds }),
};

/** Learns under which id the server keeps a new tag. */
export type TagPosted = (offlineId: Id, id: Id) => void;

export interface NewTag {
  groupId: Id;
  offlineId: Id;
  name: string;
  postSuccess?: TagPosted;
}

export const TAG_UI = { ADD: 'TAG_UI_ADD', UPDATE: 'TAG_UI_UPDATE', EDIT: 'TAG_UI_EDIT' };

export const tagUi = {
  add: (groupId: Id, offlineId: Id, name: string, postSuccess?: TagPosted) =>
    createActionNoAppID<NewTag>(TAG_UI.ADD, { groupId, offlineId, name, postSuccess }),
  update: (data: unknown) => createActionNoAppID(TAG_UI.UPDATE, { data }),
  /** Gives the level that these tags stand on another name. */
  edit: (ids: Iterable<Id>, value: string, groupId: Id) => createActionNoAppID(TAG_UI.EDIT, { ids, value, groupId }),
};

export const TAG = { GET_LIST_TAG: 'GET_LIST_TAG', ADD_TAG: 'ADD_TAG', REMOVE_TAG: 'REMOVE_TAG', UPDATE_TAG: 'UPDATE_TAG' };

const TOP = -1;

const tagRecord = (name: string, info: string, parentId: Id | number) => ({ name, info, parentId: String(parentId), objectType: 0 });

export const buildTagPayload = (id: Id, name = '', info = '', parentId: Id | number = TOP) =>
  toPersistent({ Tag: { [id]: { version: 1, data: { id, ...tagRecord(name, info, parentId) } } } }) as NormalisedPayload;

export const buildNewTagPayload = (id: Id, name: string, info = '', parentId: Id | number = TOP, groupId: Id) =>
  toPersistent({
    Tag: { [id]: { version: 1, data: tagRecord(name, info, parentId) } },
    HasTag: { [groupId]: { itemIds: [id] } },
  }) as NormalisedPayload;

const listed = (parentId: Id, id: Id): ActionCondition => ({
  parentId,
  id,
  selector: tagIdsSelector,
  api: tagEdgeApi,
  stateKey: stateKeys.HasTag,
  mainStateKey: stateKeys.HasTag,
  modifyStateType: MODIFY_STATE_BEFORE,
});

function removeFromList(creator: string, parentId: Id, id: Id) {
  requireArguments(`parentId::${creator}`, { parentId, id });
  return edgeApi.removeUi(undefined, { ...listed(parentId, id), actionKey: TAG.REMOVE_TAG });
}

export const entryTagAction = {
  /** Always asks: a group's tags change while the client holds them. */
  getList: (groupId: Id, fetchIsFinished?: ActionCondition['fetchIsFinished']) => {
    requireArguments('parentId::getList', { groupId });
    return objectApi.getListUi(undefined, {
      parentId: groupId,
      fetchIsFinished,
      selector: tagIdsSelector,
      api: tagObjectsApi,
      ...secondTry,
      forceGet: true,
      actionKey: TAG.GET_LIST_TAG,
      mainStateKey: stateKeys.HasTag,
    });
  },
  post: (groupId: Id, body: NormalisedPayload, postSuccess: TagPosted = () => {}) => {
    requireArguments('parentId::post', { groupId });
    return objectApi.postUi(body, {
      parentId: groupId,
      selector: tagIdsSelector,
      api: tagObjectsApi,
      actionKey: TAG.ADD_TAG,
      mainStateKey: stateKeys.HasTag,
      postSuccess,
    });
  },
  update: (groupId: Id, tagId: Id, body: NormalisedPayload) => {
    requireArguments('parentId::update', { groupId });
    return edgeApi.putUi(body, {
      parentId: groupId,
      id: tagId,
      selector: tagIdsSelector,
      api: tagEdgeApi,
      actionKey: TAG.UPDATE_TAG,
      stateKey: stateKeys.HasTag,
    });
  },
  deleteTag: (parentId: Id, tagId: Id) => {
    requireArguments('parentId::deleteTag', { tagId });
    return objectApi.removeUi(undefined, {
      parentId,
      id: tagId,
      selector: tagSelector,
      api: tagObjectApi,
      stateKey: stateKeys.Tag,
      mainStateKey: stateKeys.Tag,
    });
  },
  deleteTags: (parentId: Id, id: Id) => removeFromList('deleteTags', parentId, id),
  deleteTagEntry: (parentId: Id, id: Id) => removeFromList('deleteTagEntry', parentId, id),
  addTagEntry: (parentId: Id, id: Id) => {
    requireArguments('parentId::addTagEntry', { parentId, id });
    return edgeApi.postUi(undefined, listed(parentId, id));
  },
};
