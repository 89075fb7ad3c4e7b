import { createActionNoAppID, createApiFamily, createFetchTypes, objectApi } from '../../base/actions';
import { requireArguments } from '../../base/requireArguments';
import { stateKeys } from '../../base/stateKeys';
import type { ActionCondition, Id, Persistent, StoreAction } from '../../base/types';
import { audiencesApi } from '../api/audience';
import type { AudienceConfig } from '../audienceTypes';
import { audienceTemplateSelector } from '../selectors/audience';

export const AUDIENCE = {
  ADD_TEMPLATE: 'AUDIENCE_ADD_TEMPLATE',
  ADD_DEFAULT: 'AUDIENCE_ADD_DEFAULT',
  // For other clients; nothing here listens.
  GET: 'AUDIENCE_GET',
  UPDATE_CONFIG: 'AUDIENCE_UPDATE_CONFIG',
};

export const audience = {
  addTemplate: (template: unknown) => createActionNoAppID(AUDIENCE.ADD_TEMPLATE, { HasAudience: template }),
  addDefault: (config: unknown) => createActionNoAppID(AUDIENCE.ADD_DEFAULT, { Audience: config }),
};

export const AUDIENCE_UI = {
  GET_TEMPLATE: 'AUDIENCE_GET_TEMPLATE_UI',
  GET_DEFAULT: 'AUDIENCE_GET_DEFAULT_UI',
  UPDATE_CONFIG: 'AUDIENCE_UPDATE_CONFIG_UI',
};

export interface AudienceChange {
  data: Persistent<{ config_status: AudienceConfig }>;
  entryId: Id;
  meId: Id;
  appId: number;
}

export const audienceUi = {
  getTemplate: (appId: number) => createActionNoAppID(AUDIENCE_UI.GET_TEMPLATE, { appId }, null),
  getDefault: (meId: Id, appId: number, options?: ActionCondition) =>
    createActionNoAppID(AUDIENCE_UI.GET_DEFAULT, { meId, appId }, null, options),
  updateConfig: (data: AudienceChange['data'], entryId: Id, meId: Id, appId: number) =>
    createActionNoAppID<AudienceChange>(AUDIENCE_UI.UPDATE_CONFIG, { data, entryId, meId, appId }),
};

export const AUDIENCE_API = {
  GET_TEMPLATE: createFetchTypes('AUDIENCE_GET_TEMPLATE_API'),
  GET_DEFAULT: createFetchTypes('AUDIENCE_GET_DEFAULT_API'),
  UPDATE_CONFIG: createFetchTypes('AUDIENCE_UPDATE_CONFIG_API'),
};

export const audienceApi = {
  getTemplate: createApiFamily(AUDIENCE_API.GET_TEMPLATE),
  getDefault: createApiFamily(AUDIENCE_API.GET_DEFAULT),
  // Here it is what was sent that counts, so intent and answer have changed places.
  updateConfig: {
    ...createApiFamily(AUDIENCE_API.UPDATE_CONFIG),
    success: (sent: unknown, answer: unknown) => ({
      ...createActionNoAppID(AUDIENCE_API.UPDATE_CONFIG.SUCCESS, sent),
      original: answer as StoreAction['original'],
    }),
  },
};

/** The audiences to choose from, which this client knows by itself. */
export const getAudience = (parentId: Id, listId: Id = '1', params: object = {}) => {
  requireArguments('audienceUi::getAudience', { parentId });
  return objectApi.getListUi({ ...params }, {
    parentId: listId,
    selector: audienceTemplateSelector,
    api: audiencesApi,
    actionKey: 'audienceUi.getAudience',
    mainStateKey: stateKeys.HasAudience,
  });
};
