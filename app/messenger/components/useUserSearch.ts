import type { OrderedSet } from 'immutable';
import { useEffect, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { Id, RootState } from '../../base/types';
import { searchUserIdsAll, searchUserIdsRecent } from '../selectors';

/** People whom the user talks to already come first. */
const findUserIds = (state: RootState, searchKey: string): OrderedSet<Id> =>
  searchUserIdsRecent(state, searchKey).union(searchUserIdsAll(state, searchKey));

/** The people whose name or account fits; the server is asked when this client knows none. */
export function useUserSearch(searchKey: string) {
  const dispatch = useDispatch();
  const userIds = useSelector((state: RootState) => findUserIds(state, searchKey), (one, other) => one.equals(other));

  useEffect(() => {
    dispatch({ type: 'SEARCH_THREAD_GET_USER' });
    dispatch({ type: 'SEARCH_MEMBER_GET_DEPARTMENT' });
  }, [dispatch]);

  const [answered, setAnswered] = useState('');
  const searched = useRef(searchKey);
  useEffect(() => {
    if (searched.current === searchKey) return;
    searched.current = searchKey;
    if (userIds.isEmpty()) dispatch({ type: 'SEARCH_USER_SERVER', payload: { searchKey, onFinish: () => setAnswered(searchKey) } });
  }, [dispatch, searchKey, userIds]);

  return { userIds, isAsking: userIds.isEmpty() && searchKey !== '' && answered !== searchKey };
}
