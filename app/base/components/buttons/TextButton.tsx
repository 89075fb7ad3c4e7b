import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { fontSizes, tolm_blue } from '../../../contants/styles';
import { MediumText } from '../texts/AppText';

interface Props {
  text: string;
  /** Colour of the button; without it the text stands alone. */
  fill?: string;
  /** Colour of the text. */
  color?: string;
  /** Size of the text. */
  size?: number;
  /** What assistive technology adds to the text. */
  hint?: string;
  disabled?: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

export const TextButton = ({ text, fill, color = fill ? '#fff' : tolm_blue, size = fontSizes.large, hint, disabled = false, onPress, style }: Props) => (
  <Pressable
    accessibilityRole="button"
    accessibilityHint={hint}
    disabled={disabled}
    onPress={onPress}
    style={({ pressed }) => [styles.button, { backgroundColor: fill }, style, pressed && styles.pressed, disabled && styles.disabled]}
  >
    <MediumText text={text} style={[styles.text, { color, fontSize: size }]} />
  </Pressable>
);

const styles = StyleSheet.create({
  button: { minWidth: 64, minHeight: 44, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16, borderRadius: 22 },
  pressed: { opacity: 0.6 },
  disabled: { opacity: 0.4 },
  text: { textAlign: 'center' },
});
