import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { fontSizes } from '../../../contants/styles';
import { emojiPages } from '../../emoji/emojiPages';
import { TabPages } from '../screens/TabPages';
import { AppText } from '../texts/AppText';
import { EmojiGrid } from './EmojiGrid';
import { EmojiHistoryPage } from './EmojiHistoryPage';

const tabs = [{ title: 'Dùng gần đây', icon: '🕔', emojis: undefined }, ...Object.values(emojiPages)];
const FACES = 1;

interface Props {
  width: number;
  onPress: (emoji: string) => void;
}

/** Pages side by side, to be swiped or chosen above. */
export function EmojiCategoryTabs({ width, onPress }: Props) {
  const [current, setCurrent] = useState(FACES);
  const renderPage = (index: number) => {
    const { emojis } = tabs[index]!;
    return emojis ? <EmojiGrid {...{ emojis, width, onPress }} /> : <EmojiHistoryPage {...{ width, onPress }} />;
  };
  return (
    <>
      <View accessibilityRole="tablist" style={styles.tabs}>
        {tabs.map(({ title, icon }, index) => (
          <Pressable
            key={title}
            accessibilityRole="tab"
            accessibilityLabel={title}
            aria-selected={index === current}
            onPress={() => setCurrent(index)}
            style={[styles.tab, index === current && styles.current]}
          >
            <AppText text={icon} style={styles.icon} />
          </Pressable>
        ))}
      </View>
      <TabPages count={tabs.length} index={current} onChange={setCurrent} renderPage={renderPage} />
    </>
  );
}

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row' },
  tab: { flex: 1, height: 44, alignItems: 'center', justifyContent: 'center', borderBottomWidth: 2, borderColor: 'transparent' },
  current: { borderColor: '#0000ff' },
  icon: { fontSize: fontSizes.large, color: '#000' },
});
