import { memo, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import {
  AppText, EntryLoadingPlaceholder, InfiniteList, PersistentVirtualList, type PagedListProps,
} from '../../base/components';
import type { Id, RootState } from '../../base/types';
import { fontSizes, useTheme } from '../../contants/styles';
import { COLUMN } from '../../feed/components/column';
import { FeedEntryItem } from '../../feed/components/FeedEntryItem';
import { getEntries } from '../../feed/components/getEntries';
import { LoadMoreList } from '../../feed/components/placeholders';
import { hasEntrySelector } from '../../feed/selectors';
import { EntryOptionsButton } from '../../feed/components/menus/EntryOptionsButton';

/** This many points before the end the next page is asked for. */
const NEAR_END = 200;
const END = <View style={{ height: 24 }} />;

interface Props {
  groupId: Id;
  tagId: Id;
}

/** The entries that a group has under one tag, the newest first. */
export function GroupEntryList({ groupId, tagId }: Props) {
  const searchParams = useMemo(() => ({ tagIds: tagId }), [tagId]);
  const listKey = `${groupId}_${tagId}`;
  return <PagedEntries groupId={groupId} listKey={listKey} queryId={groupId} searchKey={listKey} searchParams={searchParams} getListAction={getEntries} />;
}

interface ListProps extends PagedListProps {
  groupId: Id;
  listKey: string;
}

const PagedEntries = InfiniteList(function Entries({ groupId, listKey, decorateGetListRef: pager, getListFinishDecorate }: ListProps) {
  const { colorTextInfo } = useTheme();
  const itemIds = useSelector((state: RootState) => hasEntrySelector.getItemIds(state, listKey));
  const ids = useMemo(() => itemIds.toList(), [itemIds]);
  if (ids.isEmpty()) {
    return getListFinishDecorate ? (
      <AppText text="Chưa có bài viết nào" style={[styles.note, { color: colorTextInfo }]} />
    ) : (
      <LoadMoreList loadingComp={<EntryLoadingPlaceholder />} loadingCompNumber={3} contentContainerStyle={styles.column} />
    );
  }
  return (
    <PersistentVirtualList
      data={ids}
      renderItem={({ item }) => <GroupEntryRow groupId={groupId} entryId={item} />}
      initialNumToRender={3}
      maxToRenderPerBatch={3}
      windowSize={5}
      onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
        if (contentOffset.y + layoutMeasurement.height >= contentSize.height - NEAR_END) pager.getOlder();
      }}
      scrollEventThrottle={16}
      contentContainerStyle={styles.column}
      ListFooterComponent={END}
    />
  );
});

const GroupEntryRow = memo(function GroupEntryRow({ groupId, entryId }: { groupId: Id; entryId: Id }) {
  return <FeedEntryItem entryId={entryId} parentId={groupId} option={<EntryOptionsButton groupId={groupId} entryId={entryId} />} />;
});

const styles = StyleSheet.create({
  column: { width: '100%', maxWidth: COLUMN, alignSelf: 'center' },
  note: { padding: 40, fontSize: fontSizes.large, textAlign: 'center' },
});
