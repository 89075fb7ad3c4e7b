import type { OrderedSet } from 'immutable';
import { createActionNoAppID } from '../../base/actions';
import { toPersistent } from '../../base/persistent';
import type { Id, NormalisedPayload } from '../../base/types';

export const REACTION = {
  UPDATE_REACT_TYPE: 'UPDATE_REACT_TYPE',
  UPDATE_LIST_TYPE: 'UPDATE_LIST_TYPE',
  UPDATE_TOTAL_TYPE: 'UPDATE_TOTAL_TYPE',
  UPDATE_ME_REACT_TYPE: 'UPDATE_ME_REACT_TYPE',
  UPDATE_OTHERS_REACT_TYPE: 'UPDATE_OTHERS_REACT_TYPE',
};

export interface ReactionChange {
  /** The entry or comment. */
  parentId: Id;
  type: number;
  /** Sends the change to the home news, with these headers. */
  header?: Record<string, string>;
}

export const reaction = {
  /** What screens send: the user's new reaction, or 0 to take it back. */
  updateReactType: (parentId: Id, type: number, header?: Record<string, string>) =>
    createActionNoAppID<ReactionChange>(REACTION.UPDATE_REACT_TYPE, { parentId, type, header }),
  updateListTypes: (parentId: Id, data: OrderedSet<string>) =>
    createActionNoAppID(REACTION.UPDATE_LIST_TYPE, { parentId, data }),
  updateTotal: (parentId: Id, type: number, data: number) =>
    createActionNoAppID(REACTION.UPDATE_TOTAL_TYPE, { parentId, type, data }),
  updateMeReactType: (parentId: Id, meId: Id, type: number) =>
    createActionNoAppID(REACTION.UPDATE_ME_REACT_TYPE, { parentId, meId, type }),
  updateOthersReactType: (parentId: Id, userId: Id, type: number) =>
    createActionNoAppID(REACTION.UPDATE_OTHERS_REACT_TYPE, { parentId, userId, type }),
};

const onlyOf = (id: Id, data: object) => ({ itemIds: [id], items: { [id]: { data } } });

export const buildReactionBody = (meId: Id, parentId: Id, type: number) =>
  toPersistent({ ReactionAll: { [parentId]: onlyOf(meId, { type }) } }) as NormalisedPayload;

export const buildReactionAll = (userId: Id, parentId: Id, type: number, minScore = 0, maxScore = 0, total = 1) =>
  toPersistent({ ReactionAll: { [parentId]: { ...onlyOf(userId, { type }), minScore, maxScore, total } } }) as NormalisedPayload;

export const buildReactionTypes = (type: number, parentId: Id) =>
  toPersistent({ ReactionTypes: { [parentId]: { ...onlyOf(String(type), { total: 1 }), total: 1 } } }) as NormalisedPayload;
