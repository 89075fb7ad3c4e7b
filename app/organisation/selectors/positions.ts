import { List, type Collection } from 'immutable';
import { listSliceSelectors } from '../../base/edgeState';
import { foldVietnamese } from '../../base/foldVietnamese';
import { objectSelectors } from '../../base/objectState';
import { bindSelectors } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, PersistentMap, RootState } from '../../base/types';

const positions = bindSelectors(objectSelectors, [stateKeys.positions]);

export const positionSelectors = {
  ...positions,
  getPositionName: (state: RootState, positionId: Id) => positions.getField(state, positionId, 'fullName') as string | undefined,
  getPositionFilter: (state: RootState, positionIds: Collection<unknown, Id>, text: string): List<PersistentMap> =>
    List(positions.getList(state, positionIds).valueSeq()).filter((position) =>
      foldVietnamese(String(position.getIn(['data', 'fullName']) ?? '')).includes(foldVietnamese(text)),
    ),
};

/** The positions of each company, the highest first. */
export const companyPositionIdsSelector = bindSelectors(listSliceSelectors, [stateKeys.companyPositionIds]);
