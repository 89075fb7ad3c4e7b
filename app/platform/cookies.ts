import { Networking } from 'react-native';

/** Requests and web views of the phone share one cookie store. */
export const clearCookies = () => new Promise<void>((resolve) => Networking.clearCookies(() => resolve()));
