import { createActionNoAppID, createFetchTypes, objectApi } from '../../base/actions';
import { choice } from '../../base/conditions';
import { GET_LIST_TYPE } from '../../base/constants';
import { requireArguments } from '../../base/requireArguments';
import { stateKeys } from '../../base/stateKeys';
import type { ActionCondition, GetListType, Id, PersistentMap } from '../../base/types';
import { notifiesApi, notifyApi } from '../api';
import { hasNotifySelector, notifySelector } from '../selectors';

export interface NotifyRecord {
  id: Id;
  /**
   * What happened: "comment", "like", "add" and "edit" to an entry, "add_member", "config" and "delete_member" to a group,
   * "add_third_party_notify" and "make_order" outside. Services add kinds of their own.
   */
  action: string;
  /** The entry, comment or group that it is about. */
  objectId: Id;
  /** The group that it belongs to. */
  toId: Id;
  fromId: Id;
  /** The way to the object: group, entry, comment, as far as they apply. */
  router: Id[];
  /** May hold bold markup. */
  title: string;
  content: string;
  createdTime: number;
  unread: boolean;
  /** "group" for changes of a group or its members. */
  type: string;
  /** JSON text; a notice from outside names the page to open in its `url`. */
  extend: string;
}

export const NOTIFY = {
  MARK_READ_ALL: 'NOTIFY_MARK_READ_ALL',
  ADD_ID: 'NOTIFY_ADD_ID',
  // For other clients; nothing here listens.
  MARK_READ: 'NOTIFY_MARK_READ',
  MUTE: 'NOTIFY_MUTE',
  SETTING: 'NOTIFY_SETTING',
  ADD_DATA: 'NOTIFY_ADD_DATA',
};

export const notify = {
  markReadAll: (notifyIds: Iterable<Id>) => createActionNoAppID(NOTIFY.MARK_READ_ALL, { notifyIds }),
  /** `notifyIds` holds the ids in `itemIds`, `notifyType` names the list that they join. */
  addId: (notifyType: string, notifyIds: PersistentMap) => createActionNoAppID(NOTIFY.ADD_ID, { notifyType, notifyIds }),
};

export const USER_NOTIFY_ACTION = { RESET_NUMBER_UNREAD: 'RESET_NUMBER_UNREAD' };

export const userNofifyAction = {
  resetNumberUnread: (ntfcType: string, meId: Id) =>
    createActionNoAppID(USER_NOTIFY_ACTION.RESET_NUMBER_UNREAD, { ntfcType, meId }),
};

export const NOTIFY_UI = {
  MARK_READ: 'NOTIFY_MARK_READ_UI',
  // For other clients; nothing here listens.
  MARK_READ_ALL: 'NOTIFY_MARK_READ_ALL_UI',
  MUTE: 'NOTIFY_MUTE_UI',
  SETTING: 'NOTIFY_SETTING_UI',
  GET_LIST: 'NOTIFY_GET_LIST_UI',
  UPDATE_SCROLL_NUMBER: 'NOTIFY_UPDATE_SCROLL_NUMBER_UI',
  UPDATE_NEW_COUNT: 'NOTIFY_UPDATE_NEW_COUNT',
};
export const NOTIFY_API = {
  MARK_READ_ALL: createFetchTypes('NOTIFY_MARK_READ_ALL_API'),
  MARK_READ: createFetchTypes('NOTIFY_MARK_READ_API'),
  GET_LIST: createFetchTypes('NOTIFY_GET_LIST_API'),
};

export const NOTIFYID = { GET_LIST_NOTIFY: 'NOTIFY_GET_LIST', GET_LIST_NEWER: 'NOTIFY_GET_LIST_NEWER' };

const pageOf = (parentId: Id, params: object, more: ActionCondition) =>
  objectApi.getListUi({ ...params }, {
    parentId,
    selector: hasNotifySelector,
    api: notifiesApi,
    mainStateKey: stateKeys.notifyIds,
    ...more,
  });

/** The pages of somebody's notifications. */
export const NotifyIdUiAction = {
  getList: (
    userId: Id,
    getType?: GetListType,
    fetchIsFinished?: ActionCondition['fetchIsFinished'],
    searchKey?: string,
    params: object = {},
    condition: ActionCondition = {},
  ) => {
    requireArguments('NotifyIdUiAction::getList', { userId });
    return pageOf(userId, params, { ...condition, getType, fetchIsFinished, searchKey, actionKey: NOTIFYID.GET_LIST_NOTIFY });
  },
  getListNewer: (
    userId: Id,
    fetchIsFinished?: ActionCondition['fetchIsFinished'],
    searchKey?: string,
    params: object = {},
  ) => {
    requireArguments('NotifyIdUiAction::getListNewer', { userId });
    const getType = GET_LIST_TYPE.NEWER;
    return pageOf(userId, params, { getType, fetchIsFinished, searchKey, actionKey: NOTIFYID.GET_LIST_NEWER });
  },
};

const one = (id: Id): ActionCondition => ({ id, selector: notifySelector, api: notifyApi, stateKey: stateKeys.notifys });

export const notifyUi = {
  get: (id: Id) => {
    requireArguments('notifyUi::get', { id });
    return objectApi.getUi(undefined, one(id));
  },
  update: (id: Id, data: Partial<NotifyRecord>) => {
    requireArguments('notifyUi::update', { id, data });
    return objectApi.putUi(data, { ...choice('notify', id), ...one(id) });
  },
  markRead: (id: Id) => createActionNoAppID(NOTIFY_UI.MARK_READ, { id, unread: false }),
  remove: (notifyId: Id) => {
    requireArguments('notifyUi::remove', { notifyId });
    return objectApi.removeUi(undefined, one(notifyId));
  },
};

export const CHECK_UPDATE_GROUP = 'CHECK_UPDATE_GROUP';
/** Asks for the user's groups anew, soon. */
export const checkUpdateGroup = (companyId: Id) => createActionNoAppID(CHECK_UPDATE_GROUP, { companyId });
