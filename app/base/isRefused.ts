import type { ApiError } from './types';

/** What the server won't do for this user, however often it is asked. */
export function isRefused(error: ApiError | undefined): boolean {
  const { response, isOutdated } = error ?? {};
  return response !== undefined && response.status >= 400 && response.status < 500 && !isOutdated;
}
