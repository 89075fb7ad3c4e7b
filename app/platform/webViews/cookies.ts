import { Networking } from 'react-native';

/** Requests and web views of the phone share one cookie store. */
export const clearCookies = () => new Promise<void>((resolve) => {
  Networking.clearCookies(() => resolve());
  // A phone without a web view, as while that is being updated, never answers.
  setTimeout(resolve, 2000);
});
