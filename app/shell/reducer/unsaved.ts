/** Tokens have a protected store of their own, from which each start fills them in again. */
export const secretPaths: string[][] = [
  ['current', 'tokentolm'],
  ['current', 'tokenSSO'],
  ['auth', 'token'],
];

/**
 * True of one run only. A start screen that found the "isLogin" of an earlier run would take the app for freshly
 * signed in and open it without its start-up.
 */
export const momentaryPaths: string[][] = [['current', 'statusApp']];
