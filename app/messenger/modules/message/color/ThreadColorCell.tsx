import { Pressable, StyleSheet, View } from 'react-native';

interface Props {
  color: string;
  name: string;
  /** The conversation has this colour now. */
  check: boolean;
  chooseColor: (color: string) => void;
}

export const ThreadColorCell = ({ color, name, check, chooseColor }: Props) => (
  <Pressable
    accessibilityRole="radio"
    accessibilityLabel={name}
    aria-checked={check}
    onPress={() => chooseColor(color)}
    style={[styles.box, check && styles.checked]}
  >
    <View style={[styles.circle, { backgroundColor: color }]} />
  </Pressable>
);

const styles = StyleSheet.create({
  // Six in a row; the circle takes 12 % of the card.
  box: { width: '16.66%', aspectRatio: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 12, backgroundColor: '#fff' },
  checked: { backgroundColor: '#ddd9d9' },
  circle: { width: '75%', aspectRatio: 1, borderRadius: 100 },
});
