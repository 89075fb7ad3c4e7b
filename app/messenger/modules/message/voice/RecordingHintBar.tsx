import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../../base/components';
import { tolm_red } from '../../../../contants/styles';

interface Props {
  isClose: boolean;
  /** Not started by an activation, which has no finger to move or let go. */
  isHeld: boolean;
}

/** Tells what letting go would do. */
export const RecordingHintBar = ({ isClose, isHeld }: Props) => (
  <View accessibilityLiveRegion="assertive" style={[styles.bar, isClose && styles.cancelling]}>
    <AppText text={isClose ? 'Nhả để hủy' : isHeld ? 'Kéo lên để  hủy, nhả để gửi' : 'Nhấn nút ghi âm lần nữa để gửi'} style={styles.text} />
  </View>
);

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    paddingVertical: 8,
    alignItems: 'center',
    backgroundColor: '#2f3136',
  },
  cancelling: { backgroundColor: tolm_red },
  text: { color: '#fff', fontSize: 15 },
});
