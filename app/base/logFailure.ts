import { log } from '../platform/log';

/** Says what failed, never with what: actions and answers hold passwords and people's words. */
export function logFailure(what: string, error: unknown) {
  log.error(what, { error: nameOf(error) });
}

/** A parser's message quotes the text that it choked on. */
function nameOf(error: unknown): string {
  if (!(error instanceof Error)) return typeof error;
  return error instanceof SyntaxError ? error.name : `${error.name}: ${error.message}`;
}
