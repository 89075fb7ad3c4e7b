import { memo, useSyncExternalStore } from 'react';
import { StyleSheet } from 'react-native';
import { AppText } from '../../../../base/components';
import { dayStart } from '../../../../base/timeLabels';
import { fontSizes, useTheme } from '../../../../contants/styles';
import { dayText } from './dayText';
import { onPicture } from './onPicture';

interface Props {
  time: number;
  /** The list lies on a picture. */
  chatbot?: boolean | undefined;
}

const beginningOfDay = () => dayStart(Date.now());

/** At midnight, today becomes yesterday. */
function followDays(tell: () => void) {
  const wait = () => setTimeout(() => {
    tell();
    timer = wait();
  }, new Date().setHours(24, 0, 0, 0) - Date.now());
  let timer = wait();
  return () => clearTimeout(timer);
}

/** Names the day of the messages below it. */
export const HistoryDate = memo(function HistoryDate({ time, chatbot }: Props) {
  const { colorNickName } = useTheme();
  const today = useSyncExternalStore(followDays, beginningOfDay);
  return <AppText accessibilityRole="header" text={dayText(time, today)} style={[styles.day, { color: colorNickName }, chatbot && onPicture]} />;
});

const styles = StyleSheet.create({
  day: { alignSelf: 'center', marginTop: 18, marginBottom: 10, fontSize: fontSizes.time, lineHeight: 16 },
});
