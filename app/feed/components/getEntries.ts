import type { GetListAction } from '../../base/components';
import { entryUiAction } from '../actions';

/** The newest page is read anew: after many new entries the next newer one would not hold the latest. */
export const getEntries: GetListAction = (groupId, direction, finished, searchKey, params, condition) =>
  direction === 'OLDER'
    ? entryUiAction.getList(groupId, direction, finished, searchKey, params, condition)
    : entryUiAction.getList(groupId, 'FIRST', finished, searchKey, params, { ...condition, forceGet: true });
