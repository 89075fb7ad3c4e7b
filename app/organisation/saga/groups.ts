import { put } from 'redux-saga/effects';
import { startWatchers, watchEach } from '../../base/keepAlive';
import { resultOf } from '../../base/resultOf';
import { OBJECT_GET_LIST } from '../../base/sagas';
import { stateKeys } from '../../base/stateKeys';
import type { DecodedAnswer, Id, PersistentMap, ResultAction } from '../../base/types';
import { GROUP_UI_ACTION, groupChild } from '../actions';

/** A list of groups brings their tree along, which belongs to the company. */
const watchGroupList = watchEach(
  resultOf(OBJECT_GET_LIST.APTER_UPDATE_STATE_API_SUCCESS, GROUP_UI_ACTION.GET_LIST_GROUP),
  function* fileGroupTree({ payload, original }: ResultAction<DecodedAnswer>) {
    const tree = payload?.[stateKeys.HasGroupChild]?.get('-1') as PersistentMap | undefined;
    // By now the user may have gone over to another company.
    if (tree) yield put(groupChild.updateRoot(original.condition.companyId as Id, tree));
  },
);

export const GroupSaga = startWatchers(watchGroupList);
