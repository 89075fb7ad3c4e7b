import { DOMAIN_URL, baseUrl } from '../../base/configServer';
import { ObjectApi, ObjectsApi } from '../../base/resources';
import { settings } from '../../settings';

const { homeNews } = settings.services;

/** Whoever reacts sees at once when the server refuses it. Only what got lost on the way is worth another try. */
function refusedAtOnce<Api extends ObjectApi | ObjectsApi>(api: Api): Api {
  const fetch = api.fetch.bind(api);
  api.fetch = async (...request) => {
    const result = await fetch(...request);
    if (result.error?.response) result.error.isFinal = true;
    return result;
  };
  return api;
}

export const reactionApi = refusedAtOnce(new ObjectsApi('reactions'));
export const reactionApiHome = refusedAtOnce(new ObjectsApi('reactions', {}, homeNews));

/** One person has one reaction to an object, so the object names it. */
export const reactionEdgeApi = refusedAtOnce(new ObjectApi({}, {}, '', `${DOMAIN_URL}/{id}/reactions/`));
export const deleteReactionsHomeApi = refusedAtOnce(new ObjectApi({}, {}, '', `${baseUrl(homeNews)}/{id}/reactions/`));
