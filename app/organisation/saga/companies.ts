import { put } from 'redux-saga/effects';
import { startWatchers, watchEach } from '../../base/keepAlive';
import { resultOf } from '../../base/resultOf';
import { OBJECT_POST } from '../../base/sagas';
import type { PostResult, ResultAction } from '../../base/types';
import { setCompanyId } from '../../session/actions';

/** Whoever founds a company goes on in it. */
const watchNewCompany = watchEach(
  resultOf(OBJECT_POST.AFTER_UPDATE_STATE_API, 'userCompanyUiAction.add'),
  function* enterNewCompany({ payload: [company] }: ResultAction<PostResult>) {
    if (company) yield put(setCompanyId(company.id));
  },
);

export const GetCompanySaga = startWatchers(watchNewCompany);
