import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { AppText, TextButton } from '../../../../base/components';
import { useNow } from '../../../../base/components/useNow';
import { dayStart } from '../../../../base/timeLabels';
import type { Id, RootState } from '../../../../base/types';
import { fontSizes, useTheme } from '../../../../contants/styles';
import { timeTurnOffUi } from '../../../actions';
import { getTimestamp } from '../../../selectors';
import { newTiming } from './muteTimes';

/** Says until when a conversation is muted, and ends that. */
export function MuteBanner({ threadId }: { threadId: Id }) {
  const theme = useTheme();
  const dispatch = useDispatch();
  // The user's other devices merge the times that the server has; one that is gone would go on there.
  const end = () => dispatch(timeTurnOffUi.add(threadId, 0));
  const timestamp = useSelector((state: RootState) => getTimestamp(state, threadId)) ?? 0;
  // At midnight, tomorrow becomes today.
  if (useNow((now) => Math.min(timestamp, dayStart(now, 1))) >= timestamp) return null;
  return (
    <View role="status" style={[styles.strip, { backgroundColor: theme.backGroundListMember }]}>
      <AppText text={`Thông báo cuộc trò chuyện bị tắt cho đến ${newTiming(timestamp)}`} style={[styles.text, { color: theme.titleColor }]} />
      <TextButton text="BẬT" hint="Bật lại thông báo" color={theme.colorIconMessPost} onPress={end} />
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { width: '100%', flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingLeft: 16 },
  text: { flex: 1, paddingVertical: 6, fontSize: fontSizes.small },
});
