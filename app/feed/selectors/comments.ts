import { List } from 'immutable';
import { listSliceSelectors } from '../../base/edgeState';
import { objectSelectors } from '../../base/objectState';
import { bindSelectors } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id, RootState } from '../../base/types';
import type { Comment } from '../types';

const comments = bindSelectors(objectSelectors, [stateKeys.Comment]);

export const commentSelectors = {
  ...comments,
  get: comments.get as (state: RootState, commentId: Id | undefined) => Comment | undefined,
};

const lists = bindSelectors(listSliceSelectors, [stateKeys.HasComment]);

export const hasCommentSelectors = {
  ...lists,
  getByParentId: lists.getItemIds,
  getCommentByIds: (state: RootState, parentIds: Iterable<Id>) => List(parentIds).flatMap((id) => lists.getItemIds(state, id)),
  getRoles: (state: RootState, parentId: Id, role: string): unknown => lists.getItem(state, parentId, 'roles')?.get(role),
};
