/** What the state on the phone is written without. */
export const unsavedPaths: string[][] = [
  // Tokens have a protected store of their own, from which each start puts them back.
  ['current', 'tokentolm'],
  ['current', 'tokenSSO'],
  ['auth', 'token'],
  // Means one run only: with an earlier run's "isLogin" the start screen would take the app for freshly signed in,
  // and open it without its start-up.
  ['current', 'statusApp'],
  // Written as the app goes to the background: a run that took it over would raise no notification.
  ['current', 'appState'],
  // No recording outlives the run that it was made in.
  ['messengerApp', 'uiApp', 'holdStatus'],
];
