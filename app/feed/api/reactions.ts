import { DOMAIN_URL, baseUrl } from '../../base/configServer';
import { ObjectApi, ObjectsApi } from '../../base/resources';
import { settings } from '../../settings';

const { homeNews } = settings.services;

export const reactionApi = new ObjectsApi('reactions');
export const reactionApiHome = new ObjectsApi('reactions', {}, homeNews);

/** One person has one reaction to an object, so the object names it. */
export const reactionEdgeApi = new ObjectApi({}, {}, '', `${DOMAIN_URL}/{id}/reactions/`);
export const deleteReactionsHomeApi = new ObjectApi({}, {}, '', `${baseUrl(homeNews)}/{id}/reactions/`);
