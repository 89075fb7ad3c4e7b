import { useState, type ReactElement } from 'react';
import { ActivityIndicator, ScrollView, StyleSheet, View, type ScrollViewProps } from 'react-native';
import { Pulse } from '../../base/components';
import { useTheme } from '../../contants/styles';

/** Stands where a row of a list will come, such as a notification. */
export function FeedLoadingCard() {
  const fill = { backgroundColor: useTheme().backGroundEntryLoading };
  return (
    <Pulse>
      <View style={styles.row}>
        <View style={[styles.avatar, fill]} />
        <View style={styles.texts}>
          <View style={[styles.text, fill]} />
          <View style={[styles.time, fill]} />
        </View>
      </View>
    </Pulse>
  );
}

interface Props extends ScrollViewProps {
  loadingComp?: ReactElement;
  loadingCompNumber?: number;
}

/** Fills the place of a list until its first page is there. */
export function LoadMoreList({ loadingComp = <ActivityIndicator size="small" color="red" />, loadingCompNumber = 10, ...rest }: Props) {
  const [copies] = useState(() => Array.from({ length: loadingCompNumber }, (_, index) => <View key={index}>{loadingComp}</View>));
  return (
    <ScrollView accessible accessibilityRole="progressbar" accessibilityLabel="Đang tải" {...rest}>
      {copies}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10, marginVertical: 10, marginHorizontal: 12 },
  avatar: { width: 63, height: 63, borderRadius: 31.5 },
  texts: { flex: 1, justifyContent: 'space-between' },
  text: { height: 45, borderRadius: 10 },
  time: { width: '40%', height: 15, borderRadius: 10 },
});
