import { listSliceSelectors } from '../../base/edgeState';
import { bindSelectors } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, RootState } from '../../base/types';
import { statePaths } from '../reactionTypes';

/** By code: who reacted so. */
export const reactionSelectors = statePaths.map((stateKey) => bindSelectors(listSliceSelectors, [stateKey]));

const selectorsOf = (code: number | string) => reactionSelectors[Number(code)]!;

export const reactionAllSelector = selectorsOf(0);

export const reactionCodeSelector = {
  ...reactionAllSelector,
  getUserIds: (state: RootState, objectId: Id, code: number | string) => selectorsOf(code).getItemIds(state, objectId),
  _getTotal: (state: RootState, objectId: Id, code: number | string) => selectorsOf(code).getTotal(state, objectId),
  /** With code 0, how somebody reacts to the object now. */
  getReactType: (state: RootState, objectId: Id, userId: Id, code: number | string) =>
    selectorsOf(code).getItemField(state, objectId, userId, 'type') as number | undefined,
};

const types = bindSelectors(listSliceSelectors, [stateKeys.ReactionTypes]);

export const reactionTypesSelector = {
  ...types,
  getTotalByType: (state: RootState, objectId: Id, code: number) =>
    types.getItemField(state, objectId, String(code), 'total') as number | undefined,
};
