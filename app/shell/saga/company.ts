import { call, delay, put } from 'redux-saga/effects';
import { watchEach, watchInTurn } from '../../base/keepAlive';
import { persistor } from '../../base/program';
import { read } from '../../base/read';
import { storage } from '../../base/storage';
import type { Id, StoreAction } from '../../base/types';
import { COMPANY_CONFIG_KEYS, companyConfigSelectors } from '../../organisation/selectors';
import { CURRENT_COMPANY_UI, changeTheme, configProfileUi, updateStatusApp } from '../../session/actions';
import { themeConfig } from '../../settings/editions';

/** Requests name the company that is stored, and the next start begins with it. */
export const watchCompanyStored = watchEach(
  CURRENT_COMPANY_UI.SET_COMPANY_ID,
  function* storeCompany({ payload }: StoreAction<{ companyId: Id }>) {
    yield call(storage.set, 'companyId', payload.companyId);
  },
);

export const watchCompany = watchInTurn(CURRENT_COMPANY_UI.SET_COMPANY_ID, function* enterCompany() {
  const companyTheme = (yield* read(companyConfigSelectors.getConfig, COMPANY_CONFIG_KEYS.themeApp)) as string | undefined;
  yield put(changeTheme(themeConfig || companyTheme || 'light'));
  yield put(configProfileUi.get());
  yield delay(200);
  yield call(persistor.flush);
  yield put(updateStatusApp('isLogin'));
});
