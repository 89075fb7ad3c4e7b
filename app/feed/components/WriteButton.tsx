import { Pressable, StyleSheet } from 'react-native';
import { AppText } from '../../base/components';
import { fontSizes, useTheme } from '../../contants/styles';
import { EditorPageAtHand } from '../../richText/components/composer/EditorPageAtHand';

/** Looks like a field, and leads to where one writes. */
export function WriteButton({ text, onPress }: { text: string; onPress: () => void }) {
  const { backGroundMessagePost, colorFonText } = useTheme();
  return (
    <>
      <Pressable
        accessibilityRole="button"
        onPress={onPress}
        style={({ pressed }) => [styles.button, { backgroundColor: backGroundMessagePost }, pressed && styles.pressed]}
      >
        <AppText text={text} style={[styles.text, { color: colorFonText }]} />
      </Pressable>
      <EditorPageAtHand />
    </>
  );
}

const styles = StyleSheet.create({
  button: { minHeight: 44, justifyContent: 'center', margin: 12, paddingHorizontal: 16, borderRadius: 22 },
  pressed: { opacity: 0.6 },
  text: { fontSize: fontSizes.large },
});
