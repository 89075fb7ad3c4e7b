import { is } from 'immutable';
import { useMemo } from 'react';
import { useSelector } from 'react-redux';
import { InfiniteList } from '../../../../base/components';
import type { RootState } from '../../../../base/types';
import { directThreadId, isGroupThread } from '../../../ids';
import { getNumberUserThread, userThreadIdsSelector } from '../../../selectors';
import { useThreadPages } from '../useThreadPages';
import { ThreadList, type ThreadListOptions } from './ThreadList';

const PagedThreadList = InfiniteList(ThreadList);

/** The list of all the user's threads, or of those in groups. */
export function ThreadListContainer(props: ThreadListOptions) {
  const { meId, isGroup, listKey, pages } = useThreadPages();
  const allIds = useSelector((state: RootState) => userThreadIdsSelector.getConversationIds(state, meId), is);
  const groupIds = useSelector((state: RootState) => userThreadIdsSelector.getGroupItemIds(state, meId));
  const isWhole = useSelector((state: RootState) => Boolean(userThreadIdsSelector.getInfo(state, listKey, 'older204')));
  const hasPage = useSelector((state: RootState) => Boolean(userThreadIdsSelector.getMaxScore(state, listKey)));
  const suggestions = useSelector(getNumberUserThread);
  const threadIds = useMemo(() => {
    // New groups and new messages change the list of all threads alone.
    const ids = isGroup ? allIds.filter(isGroupThread).union(groupIds) : allIds;
    return ids.delete(directThreadId(meId)).toList();
  }, [allIds, groupIds, isGroup, meId]);
  return (
    <PagedThreadList
      {...props}
      {...pages}
      threadIds={threadIds}
      isGroup={isGroup}
      isWhole={isWhole}
      isAnswered={isWhole || hasPage}
      suggestions={isGroup ? 0 : suggestions}
    />
  );
}
