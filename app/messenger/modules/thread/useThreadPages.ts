import { useSelector } from 'react-redux';
import type { RootState } from '../../../base/types';
import { getMeId } from '../../../session/selectors';
import { threadUINew } from '../../actions';
import { getSearchKey, groupListKey, userThreadIdsSelector } from '../../selectors';

const GROUPS = { type: 'group' };

/** How the threads are asked for that the list of conversations shows just now: all the user's, or those in groups. */
export function useThreadPages() {
  const meId = useSelector(getMeId) ?? '';
  const isGroup = useSelector(getSearchKey) === 'group';
  const listKey = isGroup ? groupListKey(meId) : meId;
  const isKeptUp = useSelector((state: RootState) => userThreadIdsSelector.isKeptUp(state, listKey));
  const limit = useSelector((state: RootState) => userThreadIdsSelector.getLimit(state, listKey));
  const search = isGroup ? { searchKey: listKey, searchParams: GROUPS } : undefined;
  return { meId, isGroup, listKey, pages: { getListAction: threadUINew.getList, queryId: meId, isKeptUp, limit, ...search } };
}
