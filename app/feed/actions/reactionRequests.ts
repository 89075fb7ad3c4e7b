import { FETCH_SERVER_ONLY } from '../../base/ActionConstants';
import { objectApi } from '../../base/actions';
import { choice, secondTry, xHeader } from '../../base/conditions';
import { requireArguments } from '../../base/requireArguments';
import { stateKeys } from '../../base/stateKeys';
import type { ActionCondition, GetListType, Id, NormalisedPayload, Resource } from '../../base/types';
import { deleteReactionsHomeApi, reactionApi, reactionApiHome, reactionEdgeApi } from '../api';
import { statePaths } from '../reactionTypes';
import { reactionAllSelector, reactionCodeSelector, reactionSelectors } from '../selectors';

export const REACTION_ACTION = { ADD: 'ADD_REACTION', DELETE: 'DELETE_REACTION' };

type Headers = Record<string, string>;

const getAll = (getType: GetListType) => (parentId: Id) => {
  requireArguments('ReationAction::getList', { parentId });
  return objectApi.getListUi({}, {
    ...xHeader({ 'react-type': 0 }),
    parentId,
    getType,
    forceGet: true,
    api: reactionApi,
    mainStateKey: stateKeys.ReactionAll,
    selector: reactionAllSelector,
    searchStateKeys: { [stateKeys.ReactionTypes]: parentId },
  });
};
export const getFirstReaction = getAll('FIRST');
export const getNewReaction = getAll('NEWER');

/** Who has reacted to a message since its list was read. */
export function getListReaction(parentId: Id) {
  requireArguments('ReationAction::getList', { parentId });
  return objectApi.getListUi({}, {
    parentId,
    getType: 'NEWER',
    api: reactionApi,
    mainStateKey: stateKeys.ReactionAll,
    selector: reactionCodeSelector,
  });
}

/** The reactors of one kind; the code may be a tab's name. */
export function getOldReactionByType(parentId: Id, type: number | string, readsAnew = false) {
  requireArguments('ReationAction::getList', { parentId, type });
  const code = Number(type);
  return objectApi.getListUi({}, {
    ...xHeader({ 'react-type': code }),
    ...secondTry,
    parentId,
    getType: 'OLDER',
    forceGet: true,
    readsAnew,
    api: reactionApi,
    mainStateKey: statePaths[code],
    selector: reactionSelectors[code],
  });
}

// State has the change before it is sent. Written again with the answer it would count twice.
const change = (id: Id): ActionCondition => ({
  ...choice('reaction', id), modifyStateType: FETCH_SERVER_ONLY, selector: reactionCodeSelector,
});

const post = (api: Resource) => (parentId: Id, body: NormalisedPayload = {}, header: Headers = {}) => {
  requireArguments('ReationAction::postReaction', { parentId });
  return objectApi.postUi(body, {
    ...change(parentId),
    parentId,
    api,
    header,
    mainStateKey: stateKeys.ReactionAll,
    actionKey: REACTION_ACTION.ADD,
  });
};
export const postReaction = post(reactionApi);
export const postReactionHome = post(reactionApiHome);

const remove = (name: string, api: Resource) => (id: Id, header: Headers = {}) => {
  requireArguments(`ReationAction::${name}`, { id });
  return objectApi.removeUi(undefined, {
    ...change(id),
    id,
    api,
    header,
    stateKey: stateKeys.ReactionAll,
    actionKey: REACTION_ACTION.DELETE,
  });
};
export const deleteReaction = remove('deleteReaction', reactionEdgeApi);
export const deleteReactionHome = remove('deleteReactionHome', deleteReactionsHomeApi);
