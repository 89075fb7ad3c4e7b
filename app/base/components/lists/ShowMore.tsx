import { createContext, useContext, useState, type ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { fontSizes, useTheme } from '../../../contants/styles';
import { AppText } from '../texts/AppText';

interface Props {
  /** Colour of the text, where it doesn't stand on the screen itself. */
  color?: string | undefined;
  onPress: (() => void) | undefined;
}

/** Stands below what is shown in part. */
export function ShowMore({ color, onPress }: Props) {
  const { colorTextReadMore } = useTheme();
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={({ pressed }) => [styles.more, pressed && styles.pressed]}>
      <AppText text="Xem thêm" style={[styles.words, { color: color ?? colorTextReadMore }]} />
    </Pressable>
  );
}

/** Told before something grows that is being read: a list that follows its end would leave it. */
export const GrowthContext = createContext(() => {});

/** Others may send more than a phone can draw at once: how much of it is shown, and the button that adds as much again. */
export function useBeginning(whole: number, step: number, color?: string): [length: number, more: ReactNode] {
  const [length, setLength] = useState(step);
  const announce = useContext(GrowthContext);
  const grow = () => {
    announce();
    setLength(length + step);
  };
  return [length, length < whole && <ShowMore color={color} onPress={grow} />];
}

const styles = StyleSheet.create({
  more: { alignSelf: 'flex-start', minWidth: 44, minHeight: 44, justifyContent: 'center' },
  pressed: { opacity: 0.6 },
  words: { fontSize: fontSizes.large, textDecorationLine: 'underline' },
});
