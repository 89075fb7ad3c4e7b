import { useSelector } from 'react-redux';
import type { Id, RootState } from '../../base/types';
import { getMeId } from '../../session/selectors';
import { getPageKey, inFeedSelector } from '../selectors';
import { FeedEntryItem } from './FeedEntryItem';
import { EntryOptionsButton } from './menus/EntryOptionsButton';

/** An entry of the user's own feed, which comes from many groups and pages. */
export function NewsFeedEntry({ newFeedId }: { newFeedId: Id }) {
  const parentId = useSelector((state: RootState) => inFeedSelector.getParentId(state, getPageKey(state, getMeId(state)), newFeedId)) ?? '';
  const option = <EntryOptionsButton groupId={parentId} entryId={newFeedId} />;
  return <FeedEntryItem isInNewFeed entryId={newFeedId} parentId={parentId} option={option} />;
}
