import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { AppText } from '../../../../base/components';
import { fontSizes, useTheme } from '../../../../contants/styles';
import { dayText } from './dayText';

/** Names the day of the messages below it. */
export const HistoryDate = memo(function HistoryDate({ time }: { time: number }) {
  return <AppText accessibilityRole="header" text={dayText(time)} style={[styles.day, { color: useTheme().colorNickName }]} />;
});

const styles = StyleSheet.create({
  day: { paddingTop: 20, paddingBottom: 12, fontSize: fontSizes.time, textAlign: 'center' },
});
