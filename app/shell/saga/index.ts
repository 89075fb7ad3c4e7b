// For the root saga alone: these sagas use the store, which must come first.
import { startWatchers } from '../../base/keepAlive';
import { watchCompany, watchCompanyStored } from './company';
import { watchCompanyChoice, watchCompanyUsers, watchUserLoaded } from './companyChoice';
import { watchAppList, watchEndedMutes, watchFirstThreads, watchStoredIds } from './followUps';
import { watchLoginFailure, watchLoginSuccess } from './loginStatus';
import { signInWatchers, watchRenewal, watchRenewalAsked } from './signIn';
import { watchLogout, watchSignOut } from './signOut';
import { watchStart, watchStartOfMe } from './start';
import { watchStartOfTokens } from './tokens';

export const AuthSaga = startWatchers(
  ...signInWatchers,
  watchRenewal,
  watchStartOfMe,
  watchUserLoaded,
  watchCompanyChoice,
  watchCompanyUsers,
  watchLogout,
);

export const getMainAppSagas = startWatchers(
  watchLoginFailure,
  watchLoginSuccess,
  watchStart,
  watchStartOfTokens,
  watchRenewalAsked,
  watchCompanyStored,
  watchCompany,
  watchFirstThreads,
  watchAppList,
  watchEndedMutes,
  watchStoredIds,
  watchSignOut,
);

export { getAppChildSaga } from './appChild';
export { clearCacheSaga } from './clearCache';
export { timeTurnOffSaga } from './mutes';
