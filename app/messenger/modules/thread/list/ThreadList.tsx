import { useFocusEffect } from '@react-navigation/native';
import type { List } from 'immutable';
import { useCallback, useEffect, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { useDispatch, useSelector, useStore } from 'react-redux';
import type { Action } from 'redux';
import { PersistentVirtualList, type PagedListProps } from '../../../../base/components';
import { debugLog } from '../../../../base/debugLog';
import type { Id, RootState } from '../../../../base/types';
import { updateTabFocus } from '../../../../session/actions';
import { getCompanyId, getStatusService } from '../../../../session/selectors';
import { timeTurnOffUi, uiApp2Actions } from '../../../actions';
import { getThreadSelectedId } from '../../../selectors';
import { ListFooter } from './ListFooter';
import { ListTop, topHeight } from './ListTop';
import { ThreadItem } from './ThreadItem';

const ROW = 82;
const PAGE = 12;
const NEAR_END = 100;
const MORE_SUGGESTIONS = 5;

export interface ThreadListOptions {
  onPress: (threadId: Id) => void;
  headerHeight: number;
  onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
}

interface Props extends ThreadListOptions, PagedListProps {
  threadIds: List<Id>;
  isGroup: boolean;
  /** There are no older threads. */
  isWhole: boolean;
  /** The server has told what there is. An ended request doesn't say so: it may have failed. */
  isAnswered: boolean;
  /** How many people to propose below a short list. */
  suggestions: number;
}

export function ThreadList({ decorateGetListRef: pager, onPress, headerHeight, onScroll, ...list }: Props) {
  const { threadIds, isGroup, isWhole, isAnswered, suggestions, loadingNewer, loadingOlder, getListFinishDecorate } = list;
  const dispatch = useDispatch();
  const store = useStore<RootState, Action>();
  const isOnline = useSelector(getStatusService);
  const [scrollsAtEnd, setScrollsAtEnd] = useState(0);

  useFocusEffect(useCallback(() => {
    dispatch(updateTabFocus('messenger'));
    debugLog.log('0. (decorateGetListRef) getThreadList: getFirst');
    pager.getFirst();
    return () => {
      // A conversation beside the list goes on being read.
      if (!getThreadSelectedId(store.getState())) dispatch(updateTabFocus(''));
    };
  }, [dispatch, pager, store]));

  // The window may be open before anybody is signed in.
  const companyId = useSelector(getCompanyId);
  useEffect(() => {
    if (!isGroup && companyId) dispatch(uiApp2Actions.ui.checkHeightThread());
  }, [companyId, dispatch, isGroup]);

  // The answer changes none of these, so it asks for nothing more.
  const isMounted = useRef(false);
  useEffect(() => {
    if (isMounted.current) dispatch(timeTurnOffUi.get());
    isMounted.current = true;
  }, [dispatch, threadIds, isGroup, isOnline, getListFinishDecorate]);

  const follow = (event: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, contentSize, layoutMeasurement } = event.nativeEvent;
    const isNearEnd = contentOffset.y + layoutMeasurement.height >= contentSize.height - NEAR_END;
    onScroll(event);
    if (!isNearEnd) return;
    getOlder();
    if (suggestions > 0) setScrollsAtEnd((count) => count + 1);
  };
  const getOlder = () => {
    if (isWhole || loadingOlder) return;
    debugLog.log('0. (decorateGetListRef) getThreadList: getOlder');
    pager.getOlder();
  };
  const refresh = () => {
    pager.getNewer();
    dispatch(timeTurnOffUi.get());
  };

  const renderItem = useCallback(({ item }: { item: Id }) => <ThreadItem threadId={item} height={ROW} onPress={onPress} />, [onPress]);
  const isWaiting = threadIds.isEmpty() && !isAnswered && (loadingNewer || !getListFinishDecorate);
  const start = headerHeight + topHeight(isOnline);
  return (
    <PersistentVirtualList
      data={threadIds}
      renderItem={renderItem}
      getItemLayout={(_, index) => ({ length: ROW, offset: start + ROW * index, index })}
      initialNumToRender={PAGE}
      maxToRenderPerBatch={PAGE}
      windowSize={5}
      onScroll={follow}
      scrollEventThrottle={16}
      onEndReached={getOlder}
      contentContainerStyle={{ paddingTop: headerHeight }}
      isRefreshControl
      refreshing={loadingNewer}
      onRefreshing={refresh}
      refreshProgressViewOffset={headerHeight}
      ListHeaderComponent={<ListTop isOnline={isOnline} onPress={onPress} />}
      ListFooterComponent={
        <ListFooter
          isEmpty={threadIds.isEmpty()}
          isLoading={loadingOlder || isWaiting}
          onRetry={isAnswered ? undefined : refresh}
          isGroup={isGroup}
          suggestions={suggestions && suggestions + MORE_SUGGESTIONS * scrollsAtEnd}
          rowHeight={ROW}
          onPress={onPress}
        />
      }
    />
  );
}
