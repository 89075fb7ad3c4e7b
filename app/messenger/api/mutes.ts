import { configServer } from '../../base/configServer';
import { RestResource } from '../../base/resources';
import type { Id } from '../../base/types';

const mutes = new RestResource(`${configServer.DOMAIN_URL()}/config_notify`);
const mute = new RestResource(`${configServer.DOMAIN_URL()}/config_notify/{id}`);

/** Which conversations stay silent, and until when. */
export const muteApi = {
  get: () => mutes.get({}),
  put: (id: Id, timestamp: number) => mutes.put({}, { turnOffPopUp: { [id]: { timestamp } } }),
  remove: (id: Id) => mute.delete({ id }),
};
