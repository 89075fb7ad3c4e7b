import { createActionNoAppID } from '../../base/actions';
import type { Id, PersistentMap } from '../../base/types';

const typesOf = <Prefix extends string>(prefix: Prefix) => ({
  ADD_LIST: `${prefix}_ADD_LIST`,
  REMOVE: `${prefix}_REMOVE`,
  UPDATE_ORDER: `${prefix}__UPDATE_ORDER`,
  UPDATE_ROOT: `${prefix}_UPDATE_ROOT`,
});

export type TreeTypes = ReturnType<typeof typesOf>;

export const GROUP_CHILD = { ...typesOf('GROUP_CHILD'), REMOVE_ALL: 'GROUP_CHILD_REMOVE_ALL' };
export const APP_CHILD = typesOf('APP_CHILD');

/** A tree is held under its root: the ids of the children of each node, "-1" for the top. */
const creatorsOf = (types: TreeTypes) => ({
  addList: (parentId: Id, hasGroupChild: PersistentMap | undefined) =>
    createActionNoAppID(types.ADD_LIST, { parentId, hasGroupChild }),
  remove: (parentId: Id, groupId: Id) => createActionNoAppID(types.REMOVE, { parentId, groupId }),
  update: (parentId: Id, parentGroupId: Id, itemIds: Iterable<Id>) =>
    createActionNoAppID(types.UPDATE_ORDER, { parentId, parentGroupId, itemIds }),
  updateRoot: (rootId: Id, data: PersistentMap) => createActionNoAppID(types.UPDATE_ROOT, { rootId, data }),
});

export const groupChild = { ...creatorsOf(GROUP_CHILD), removeAll: () => createActionNoAppID(GROUP_CHILD.REMOVE_ALL) };
export const appChild = creatorsOf(APP_CHILD);
