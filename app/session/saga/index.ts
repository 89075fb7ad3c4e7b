export { watchLoginFailure, watchLoginSuccess } from './loginStatus';
export { signInWatchers, watchRenewal, watchRenewalAsked } from './signIn';
export { watchLogout, watchSignOut, watchSignInChange } from './signOut';
export { watchStartOfTokens } from './tokens';
