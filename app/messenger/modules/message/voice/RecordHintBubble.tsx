import { StyleSheet, View } from 'react-native';
import { AppText, ImageButton } from '../../../../base/components';

/** Tells how to record, over the input bar: it takes no room there. */
export const RecordHintBubble = ({ onClose }: { onClose: () => void }) => (
  <View style={styles.place}>
    <View accessibilityLiveRegion="polite" style={styles.bubble}>
      <AppText text="Nhấn và giữ để gửi âm thanh" style={styles.text} />
      <ImageButton icon="close" label="Đóng gợi ý" size={18} onPress={onClose} />
    </View>
    <View style={styles.arrow} />
  </View>
);

const DARK = '#2f3136';

const styles = StyleSheet.create({
  place: { height: 0, zIndex: 1 },
  bubble: {
    position: 'absolute',
    left: 12,
    bottom: 6,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 16,
    borderRadius: 14,
    backgroundColor: DARK,
    boxShadow: '0 0 0 1px #fff4, 0 2px 10px #0004',
  },
  text: { color: '#fff', fontSize: 15 },
  // The record button is the fourth of the bar's buttons.
  arrow: {
    position: 'absolute',
    left: 3.5 * 44 - 6,
    bottom: 0,
    width: 12,
    height: 12,
    backgroundColor: DARK,
    transform: [{ rotate: '45deg' }],
  },
});
