import { memo, useMemo, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { NobodyFound, PersistentVirtualList, useUserSearch } from '../../../../base/components';
import type { Id } from '../../../../base/types';
import { directThreadId } from '../../../ids';
import { searchGroupIdsByKey } from '../../../selectors';
import { ThreadRow } from './ThreadRow';

interface Props {
  searchKey: string;
  onPress?: ((threadId: Id) => void) | undefined;
  renderEnd?: ((threadId: Id) => ReactNode) | undefined;
}

/** The groups that fit, then the people: a person stands for the conversation with them. */
export const ThreadSearchList = memo(function ThreadSearchList({ searchKey, onPress, renderEnd }: Props) {
  const groupIds = useSelector(searchGroupIdsByKey);
  const { userIds, isAsking } = useUserSearch(searchKey);
  const threadIds = useMemo(() => groupIds.toList().concat(userIds.toList().map(directThreadId)), [groupIds, userIds]);
  return (
    <PersistentVirtualList
      data={threadIds}
      extraData={renderEnd}
      keyboardDismissMode="on-drag"
      keyboardShouldPersistTaps="handled"
      style={styles.list}
      renderItem={({ item }) => (
        <ThreadRow threadId={item} hasAccount onPress={onPress}>
          {renderEnd?.(item)}
        </ThreadRow>
      )}
      ListEmptyComponent={<NobodyFound isAsking={isAsking} />}
    />
  );
});

const styles = StyleSheet.create({ list: { flex: 1 } });
