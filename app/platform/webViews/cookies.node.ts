/** Requests from Node keep no cookies. */
export const clearCookies = () => Promise.resolve();
