import type { Permission, Rationale } from './permissions';

export type { Permission, Rationale } from './permissions';

/** The browser asks by itself, in its own words, when a facility is used; files need no permission there. */
export const requestPermission = (_permission: Permission, _rationale?: Rationale): Promise<boolean> => Promise.resolve(true);

export const isPositionAllowed = async () => isSecureContext && (await navigator.permissions.query({ name: 'geolocation' })).state === 'granted';
