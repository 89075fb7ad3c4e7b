import { useDeferredValue, useLayoutEffect, useRef, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { fontSizes } from '../../../contants/styles';
import { emojiPages } from '../../emoji/emojiPages';
import { AppText } from '../AppText';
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
  const pager = useRef<ScrollView>(null);
  const [current, setCurrent] = useState(FACES);
  const [visited, setVisited] = useState([FACES]);
  // The tab answers at once, though its page takes a moment.
  const drawn = useDeferredValue(visited);
  // Phones begin at the offset that the list is given; browsers have to be scrolled there.
  useLayoutEffect(() => pager.current?.scrollTo({ x: FACES * width, animated: false }), [width]);
  const visit = (tab: number) => {
    setCurrent(tab);
    if (!visited.includes(tab)) setVisited([...visited, tab]);
  };
  return (
    <>
      <View accessibilityRole="tablist" style={styles.tabs}>
        {tabs.map(({ title, icon }, index) => (
          <Pressable
            key={title}
            accessibilityRole="tab"
            accessibilityLabel={title}
            accessibilityState={{ selected: index === current }}
            // Passing other pages on the way would have them all drawn first.
            onPress={() => pager.current?.scrollTo({ x: index * width, animated: Math.abs(index - current) === 1 })}
            style={[styles.tab, index === current && styles.current]}
          >
            <AppText text={icon} style={styles.icon} />
          </Pressable>
        ))}
      </View>
      <ScrollView
        ref={pager}
        horizontal
        pagingEnabled
        keyboardShouldPersistTaps="always"
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        contentOffset={{ x: FACES * width, y: 0 }}
        onScroll={({ nativeEvent }) => visit(Math.round(nativeEvent.contentOffset.x / width))}
      >
        {tabs.map(({ title, emojis }, index) => (
          <View key={title} style={{ width }}>
            {drawn.includes(index) && (
              emojis ? <EmojiGrid {...{ emojis, width, onPress }} /> : <EmojiHistoryPage {...{ width, onPress }} />
            )}
          </View>
        ))}
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row' },
  tab: { flex: 1, height: 44, alignItems: 'center', justifyContent: 'center', borderBottomWidth: 2, borderColor: 'transparent' },
  current: { borderColor: '#0000ff' },
  icon: { fontSize: fontSizes.large, color: '#000' },
});
