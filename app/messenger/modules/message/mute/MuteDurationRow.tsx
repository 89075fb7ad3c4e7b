import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet } from 'react-native';
import { AppText } from '../../../../base/components';
import { fontSizes, tolm_black, tolm_blue, tolm_gray } from '../../../../contants/styles';
import type { MuteDuration } from './muteTimes';

interface Props {
  item: MuteDuration;
  check: boolean;
  onChooseTimePicker: (item: MuteDuration) => void;
}

export const MuteDurationRow = ({ item, check, onChooseTimePicker }: Props) => (
  <Pressable
    accessibilityRole="radio"
    accessibilityLabel={item.text}
    aria-checked={check}
    onPress={() => onChooseTimePicker(item)}
    style={({ pressed }) => [styles.row, pressed && styles.pressed]}
  >
    <AppText text={item.text} style={styles.text} />
    <Ionicons name={check ? 'radio-button-on' : 'radio-button-off'} size={22} color={check ? tolm_blue : tolm_gray} />
  </Pressable>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 48, paddingHorizontal: 20 },
  pressed: { backgroundColor: '#eef0f8' },
  text: { flex: 1, fontSize: fontSizes.large, color: tolm_black },
});
