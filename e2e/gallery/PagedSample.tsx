import { List, Range } from 'immutable';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText, InfiniteList, PersistentVirtualList, type GetListAction, type PagedListProps } from '../../app/base/components';
import { createActionNoAppID } from '../../app/base/actions';
import { useTheme } from '../../app/contants/styles';

const ids = List(Range(1, 200).map(String));

const Numbers = InfiniteList(({ decorateGetListRef, loadingNewer, loadingOlder }: PagedListProps) => {
  const colors = useTheme();
  return (
    <PersistentVirtualList
      data={ids}
      isRefreshControl
      refreshing={loadingNewer}
      onRefreshing={decorateGetListRef.getNewer}
      onEndReached={loadingOlder ? undefined : decorateGetListRef.getOlder}
      renderItem={({ item }) => <AppText text={`Dòng ${item}`} style={[styles.row, { color: colors.titleColor }]} />}
      testID="numbers"
      tabIndex={0}
    />
  );
});

/** A list whose pages come after half a second, and bring nothing. */
export function PagedSample() {
  const colors = useTheme();
  const [asked, setAsked] = useState<string[]>([]);
  const getPage: GetListAction = (_parentId, direction, isFinished) => {
    setAsked((before) => [...before, direction]);
    setTimeout(isFinished, 500);
    return createActionNoAppID('SAMPLE_PAGE');
  };
  return (
    <View style={styles.frame}>
      <AppText testID="asked" text={asked.join(' ')} style={{ color: colors.titleColor }} />
      <Numbers getListAction={getPage} queryId="sample" />
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { height: 220 },
  row: { height: 40 },
});
