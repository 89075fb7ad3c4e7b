import { DOMAIN_URL } from '../../base/configServer';
import { EdgeApi, ObjectApi, ObjectsApi, WrittenObjectsApi } from '../../base/resources';
import { stateKeys } from '../../base/stateKeys';
import { settings } from '../../settings';
import { CorrectedObjectApi } from '../corrections/api';

export const entriesApi = new WrittenObjectsApi('entries');
export const userEntriesApi = new ObjectsApi('userEntry');
export const entryApi = new CorrectedObjectApi(stateKeys.Entry, 'entries');
export const entryDetailApi = new ObjectApi({}, {}, '', `${DOMAIN_URL}/entries/{id}/detail`);
export const entryFollowApi = new EdgeApi('entries', {}, {}, `${DOMAIN_URL}/entries/{id}/follow`);
/** Whether the user follows an entry. */
export const entryFollowObjectApi = new ObjectApi({}, {}, 'entries/follow');
export const feedbackEntriesApi = new ObjectsApi('entries', {}, settings.services.citizenFeedback);
export const feedsApi = new ObjectsApi('feeds');

/** The personal page. */
export const hasTimeApis = new WrittenObjectsApi('mypage');
export const hasTimeApi = new CorrectedObjectApi(stateKeys.Entry, 'mypage');
