import { neighbourOf } from '../app/settings/deployments/town';

/**
 * Stands for this service in stored addresses. Clients reach it by different names (this machine, another one on
 * the same network), so each is told the name that it used itself.
 */
export const HERE = 'http://here.invalid';

/** The same service as a neighbour of the client's site. */
export const NEXT_DOOR = 'http://next-door.invalid';

export const nameHere = (text: string, host = 'localhost') =>
  text.replaceAll(HERE, `http://${host}`).replaceAll(NEXT_DOOR, `http://${neighbourOf(host)}`);
