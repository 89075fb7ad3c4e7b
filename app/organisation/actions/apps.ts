import { MODIFY_STATE_BEFORE } from '../../base/ActionConstants';
import { edgeApi, objectApi } from '../../base/actions';
import { withPermissions, xHeader } from '../../base/conditions';
import { GET_LIST_TYPE } from '../../base/constants';
import { UPDATE_BRANCH_TYPE, UPDATE_OBJECT_TYPE } from '../../base/objectState';
import { isNumeric, requireArguments } from '../../base/requireArguments';
import { stateKeys } from '../../base/stateKeys';
import type { ActionCondition, Id } from '../../base/types';
import * as api from '../api';
import { appChildSelectors } from '../selectors/trees';
import { appSelectors, hasAppSelectors } from '../selectors/lists';

export const APP_UI_ACTION = {
  ADD_APP: 'ADD_APP_UI',
  GET_APP_CHILD: 'GET_APP_CHILD_UI',
  GET_LIST_APP: 'GET_LIST_APP_UI',
  DELETE_APP: 'DELETE_APP_UI',
  UPDATE_ORDER_APP: 'UPDATE_ORDER_APP_UI',
  // For other clients; nothing here listens.
  FOLLOW_APP: 'FOLLOW_APP_UI',
  UNFOLLOW_APP: 'UNFOLLOW_APP_UI',
  PIN: 'PIN_APP_UI',
  UNPIN: 'UNPIN_APP_UI',
};

const about = (objectId: Id) => xHeader({ 'object-id': objectId });

/** Apps are filed under their owner, a company or a user, with what the user may do with each. */
const listOf = (ownerId: Id): ActionCondition => ({
  ...about(ownerId),
  selector: hasAppSelectors,
  searchKey: ownerId,
  mainStateKey: stateKeys.HasApp,
});

export const appUiAction = {
  getAppChild: (meId: Id, options?: ActionCondition) => {
    requireArguments('appUiAction::getList', { meId });
    return objectApi.getListUi(undefined, {
      ...about(meId),
      parentId: meId,
      selector: appChildSelectors,
      api: api.appChildApi,
      mainStateKey: stateKeys.HasAppChild,
      actionKey: APP_UI_ACTION.GET_APP_CHILD,
      ...options,
    });
  },
  updateAppChild: (meId: Id, tree: unknown) => {
    requireArguments('appUiAction::updateAppChild', { meId });
    return edgeApi.putListUi({ [stateKeys.HasAppChild]: tree }, {
      ...about(meId),
      parentId: meId,
      selector: appChildSelectors,
      api: api.appChildrenApi,
      stateKey: stateKeys.HasAppChild,
      mainStateKey: stateKeys.HasAppChild,
    });
  },
  getList: (companyId: Id, options?: ActionCondition) => {
    requireArguments('appUiAction::getList', { companyId: isNumeric(companyId) });
    return objectApi.getListUi({ type: 'app' }, {
      ...listOf(companyId),
      ...withPermissions(companyId),
      parentId: companyId,
      api: api.appsApi,
      getType: GET_LIST_TYPE.FIRST,
      forceGet: true,
      actionKey: APP_UI_ACTION.GET_LIST_APP,
      ...options,
    });
  },
  add: (
    mountId: Id,
    offlineId: Id,
    payload: { HasApps: unknown; App: unknown },
    companyId: Id,
    actionKeySuffix = '',
    options?: ActionCondition,
  ) => {
    requireArguments('appUiAction::add', {
      mountId: isNumeric(mountId),
      'App và HasApps': payload,
      companyId: isNumeric(companyId),
    });
    return objectApi.postUi({ HasApps: payload.HasApps, App: payload.App }, {
      ...options,
      ...listOf(companyId),
      offlineId,
      parentId: mountId,
      api: api.appsApi,
      actionKey: APP_UI_ACTION.ADD_APP + actionKeySuffix,
    });
  },
  get: (id: Id, meId: Id, companyId: Id, fetchIsFinished?: ActionCondition['fetchIsFinished']) => {
    requireArguments('appUiAction::get', { id, meId, companyId: isNumeric(companyId) });
    return objectApi.getUi(undefined, {
      ...listOf(companyId),
      ...withPermissions(companyId),
      id,
      selector: appSelectors,
      api: api.appApi,
      forceGet: true,
      fetchIsFinished,
    });
  },
  update: (
    appId: Id,
    app: unknown,
    _meId: Id | undefined,
    fetchIsSuccess: ActionCondition['fetchIsSuccess'],
    objectId: Id,
  ) => {
    requireArguments('appUiAction::update', { appId: isNumeric(appId), app });
    return objectApi.putUi(app, {
      ...about(objectId),
      id: appId,
      selector: appSelectors,
      api: api.appApi,
      stateKey: stateKeys.App,
      mainStateKey: stateKeys.HasApp,
      modifyStateType: MODIFY_STATE_BEFORE,
      updateBranchType: UPDATE_BRANCH_TYPE.UPDATE_AT_ID_KEY,
      updateObjectType: UPDATE_OBJECT_TYPE.OVERWRITE,
      fetchIsSuccess,
    });
  },
  remove: (appId: Id, meId: Id, companyId: Id) => {
    requireArguments('appUiAction::remove', { appId: isNumeric(appId), meId, companyId: isNumeric(companyId) });
    return objectApi.removeUi(undefined, {
      ...listOf(companyId),
      id: appId,
      selector: appSelectors,
      api: api.appApi,
      stateKey: stateKeys.App,
      actionKey: APP_UI_ACTION.DELETE_APP,
    });
  },
  updateExpanded: (appExpanded: unknown, companyId: Id) => {
    requireArguments('appUiAction::updateExpanded', { appExpanded, companyId: isNumeric(companyId) });
    return edgeApi.putListUi(appExpanded, {
      ...listOf(companyId),
      parentId: companyId,
      api: api.groupExpandedApi,
      stateKey: stateKeys.HasApp,
      modifyStateType: MODIFY_STATE_BEFORE,
    });
  },
  updateOrder: (appId: Id, appInfo: unknown, companyId: Id) => {
    requireArguments('appUiAction::updateOrder', { appId, appInfo, companyId: isNumeric(companyId) });
    return edgeApi.putListUi(appInfo, {
      ...listOf(companyId),
      parentId: appId,
      api: api.groupOrderApi,
      stateKey: stateKeys.HasApp,
      modifyStateType: MODIFY_STATE_BEFORE,
      actionKey: APP_UI_ACTION.UPDATE_ORDER_APP,
    });
  },
};
