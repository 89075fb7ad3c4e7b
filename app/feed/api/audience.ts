import { xHeader } from '../../base/conditions';
import { ObjectsApi } from '../../base/resources';
import { stateKeys } from '../../base/stateKeys';
import type { ApiResult, Id } from '../../base/types';
import { AudienceType } from '../audienceTypes';
import { pageSettingsOf } from './pageSettings';

const settings = pageSettingsOf('config_status');

export const getTemplate = settings.getTemplate;
export const getDefault = (appId: number, meId: Id) => settings.get(meId, appId);
/** Also without an entry: then it's only for the next ones. */
export const updateConfig = (data: unknown, entryId: Id | undefined, meId: Id, appId: number) =>
  settings.put(data, meId, appId, xHeader({ 'status-id': entryId }).header);

const {
  AUDIENCE_PUBLIC, AUDIENCE_ONLYME, AUDIENCE_FRIEND, AUDIENCE_SPECIFIC_FRIEND, AUDIENCE_EXCEPT_FRIEND, AUDIENCE_CUSTOM,
} = AudienceType;

/** Answers by itself, always the same. */
class AudiencesApi extends ObjectsApi {
  override getList(): Promise<ApiResult> {
    const itemIds = [AUDIENCE_PUBLIC, AUDIENCE_ONLYME, AUDIENCE_FRIEND, AUDIENCE_SPECIFIC_FRIEND, AUDIENCE_EXCEPT_FRIEND, AUDIENCE_CUSTOM];
    return Promise.resolve({ response: { [stateKeys.HasAudience]: { config_status: { defaultValue: AUDIENCE_PUBLIC, itemIds } } } });
  }
}
export const audiencesApi = new AudiencesApi('config/status');
