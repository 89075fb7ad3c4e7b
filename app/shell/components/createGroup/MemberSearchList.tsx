import type { OrderedSet } from 'immutable';
import { useEffect, useMemo, useRef } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { PersistentVirtualList } from '../../../base/components/PersistentVirtualList';
import type { Id, RootState } from '../../../base/types';
import { searchUserIdsAll, searchUserIdsRecent } from '../../../messenger/selectors';
import { MemberSearchItem, type TypeSearch } from './MemberSearchItem';

interface Props {
  searchKey: string;
  memberIds: Id[];
  typeSearch: TypeSearch;
  onChangeListMember: (userId: Id) => void;
}

/** People whom the user talks to already come first. */
const findUserIds = (state: RootState, searchKey: string): OrderedSet<Id> =>
  searchUserIdsRecent(state, searchKey).union(searchUserIdsAll(state, searchKey));

export function MemberSearchList({ searchKey, memberIds, typeSearch, onChangeListMember }: Props) {
  const dispatch = useDispatch();
  const userIds = useSelector((state: RootState) => findUserIds(state, searchKey), (one, other) => one.equals(other));

  useEffect(() => {
    dispatch({ type: 'SEARCH_THREAD_GET_USER' });
    dispatch({ type: 'SEARCH_MEMBER_GET_DEPARTMENT' });
  }, [dispatch]);

  const searched = useRef(searchKey);
  useEffect(() => {
    if (searched.current === searchKey) return;
    searched.current = searchKey;
    if (userIds.isEmpty()) dispatch({ type: 'SEARCH_USER_SERVER', payload: { searchKey } });
  }, [dispatch, searchKey, userIds]);

  const data = useMemo(() => userIds.toList(), [userIds]);
  return (
    <PersistentVirtualList
      data={data}
      extraData={memberIds}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      style={{ flex: 1 }}
      renderItem={({ item }) => (
        <MemberSearchItem
          userId={item}
          userInThread={memberIds.includes(item)}
          memberIds={memberIds}
          typeSearch={typeSearch}
          onChangeListMember={onChangeListMember}
        />
      )}
    />
  );
}
