import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { fontSizes, themePalettes, useTheme } from '../../../contants/styles';
import { AppText } from '../texts/AppText';

interface Props {
  /** Says what failed, and that a press tries again. */
  text: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Stands beside what could not be sent. */
export function ResendBar({ text, onPress, style }: Props) {
  const red = useTheme() === themePalettes.light ? '#d32f2f' : '#ff8a80';
  return (
    <Pressable accessibilityRole="button" onPress={onPress} hitSlop={{ top: 8, bottom: 8 }} style={[styles.bar, style]}>
      <AppText text={text} style={[styles.text, { color: red }]} />
      <Ionicons name="information-circle-outline" size={18} color={red} aria-hidden />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 28 },
  text: { fontSize: fontSizes.time },
});
