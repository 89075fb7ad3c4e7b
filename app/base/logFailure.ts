import { log } from '../platform/log';

/** Says what failed, never with what: actions and answers hold passwords and people's words. */
export function logFailure(what: string, error: unknown) {
  log.error(what, { error: error instanceof Error ? `${error.name}: ${error.message}` : typeof error });
}
