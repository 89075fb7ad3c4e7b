import { memo } from 'react';
import { Pressable, ScrollView, StyleSheet } from 'react-native';
import { fontSizes } from '../../../contants/styles';
import type { Emoji } from '../../emoji/emojiPages';
import { AppText } from '../texts/AppText';

const CELL = 45;

export interface EmojiGridProps {
  emojis: Emoji[];
  /** Width of the whole grid. */
  width: number;
  onPress: (emoji: string) => void;
}

export const EmojiGrid = memo(({ emojis, width, onPress }: EmojiGridProps) => (
  <ScrollView keyboardShouldPersistTaps="always" contentContainerStyle={[styles.grid, { paddingHorizontal: (width % CELL) / 2 }]}>
    {emojis.map(({ text, name }) => (
      <Pressable
        key={text}
        accessibilityRole="button"
        accessibilityLabel={name}
        onPress={() => onPress(text)}
        style={({ pressed }) => [styles.cell, pressed && styles.pressed]}
      >
        <AppText text={text} style={styles.emoji} />
      </Pressable>
    ))}
  </ScrollView>
));
EmojiGrid.displayName = 'EmojiGrid';

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: 6 },
  cell: { width: CELL, height: 35, alignItems: 'center', justifyContent: 'center', borderRadius: 8 },
  pressed: { backgroundColor: '#e6eaf8' },
  emoji: { fontSize: fontSizes.huge, color: '#000' },
});
