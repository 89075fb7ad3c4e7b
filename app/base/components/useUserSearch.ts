import { OrderedSet } from 'immutable';
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { searchUserIdsAll, searchUserIdsRecent } from '../../messenger/selectors';
import { memoizeLast } from '../memoizeLast';
import type { Id, RootState } from '../types';

/**
 * Finds people; those whom the user talks to already come first. Nobody found before changes place when more becomes
 * known: a finger may be on its way to them.
 */
function createFinder() {
  let foundFor: string | undefined;
  let userIds = OrderedSet<Id>();
  return memoizeLast((partners: OrderedSet<Id>, others: OrderedSet<Id>, searchKey: string) => {
    const found = partners.union(others);
    const kept = foundFor === searchKey ? userIds.intersect(found) : OrderedSet<Id>();
    foundFor = searchKey;
    userIds = kept.union(found);
    return userIds;
  });
}

/** The people whose name or account fits. The server is always asked: this client seldom knows them all. */
export function useUserSearch(searchKey: string) {
  const dispatch = useDispatch();
  const [find] = useState(createFinder);
  const userIds = useSelector(
    (state: RootState) => find(searchUserIdsRecent(state, searchKey), searchUserIdsAll(state, searchKey), searchKey),
    (one, other) => one.equals(other),
  );

  useEffect(() => {
    dispatch({ type: 'SEARCH_THREAD_GET_USER' });
    dispatch({ type: 'SEARCH_MEMBER_GET_DEPARTMENT' });
  }, [dispatch]);

  const [answered, setAnswered] = useState('');
  useEffect(() => {
    if (searchKey) dispatch({ type: 'SEARCH_USER_SERVER', payload: { searchKey, onFinish: () => setAnswered(searchKey) } });
  }, [dispatch, searchKey]);

  return { userIds, isAsking: userIds.isEmpty() && searchKey !== '' && answered !== searchKey };
}
