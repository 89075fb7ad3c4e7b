import { Pressable, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { AppText, MediumText } from '../../../../base/components';
import type { Id, RootState } from '../../../../base/types';
import { fontSizes, useTheme } from '../../../../contants/styles';
import { timeTurnOffUi } from '../../../actions';
import { getTimestamp } from '../../../selectors';
import { useIsPast } from '../../thread/list/useIsPast';
import { newTiming } from './muteTimes';

/** Says until when a conversation is muted, and ends that. */
export function MuteBanner({ threadId }: { threadId: Id }) {
  const theme = useTheme();
  const dispatch = useDispatch();
  const timestamp = useSelector((state: RootState) => getTimestamp(state, threadId)) ?? 0;
  if (useIsPast(timestamp)) return null;
  return (
    <View role="status" style={[styles.strip, { backgroundColor: theme.backGroundListMember }]}>
      <AppText text={`Thông báo cuộc trò chuyện bị tắt cho đến ${newTiming(timestamp)}`} style={[styles.text, { color: theme.titleColor }]} />
      <Pressable
        accessibilityRole="button"
        accessibilityHint="Bật lại thông báo"
        onPress={() => dispatch(timeTurnOffUi.remove(threadId))}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <MediumText text="BẬT" style={[styles.label, { color: theme.colorIconMessPost }]} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { width: '100%', flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingLeft: 16 },
  text: { flex: 1, paddingVertical: 6, fontSize: fontSizes.small },
  button: { minWidth: 64, minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
  label: { fontSize: fontSizes.small },
});
