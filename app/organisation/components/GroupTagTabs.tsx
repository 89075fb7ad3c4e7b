import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { TopTabBar } from '../../base/components';
import type { Id, RootState } from '../../base/types';
import { fontSizes, useTheme } from '../../contants/styles';
import { tagSelector } from '../../feed/selectors';
import { getHeadingColor } from '../../session/selectors';
import { tagIdsSelector } from '../selectors';
import { GroupEntryList } from './GroupEntryList';
import { TagPages } from './TagPages';

/** So many tabs share the width; more can be scrolled. */
const MOST_IN_SIGHT = 4;

interface Props {
  groupId: Id;
  /** What a notification told of: its tab comes first into sight. */
  entryId: Id | undefined;
}

/** One tab for each tag of a group, with the entries that stand under it. */
export function GroupTagTabs({ groupId, entryId }: Props) {
  const { colorFonText, backGroundHeaderApp } = useTheme();
  const color = useSelector(getHeadingColor);
  const tags = useSelector((state: RootState) => tagSelector.getTags(state, groupId));
  const entryTags = useSelector((state: RootState) => tagIdsSelector.getItemIds(state, entryId ?? ''));
  const [chosen, setChosen] = useState<number>();
  const bar = useRef<ScrollView>(null);
  const [widths, setWidths] = useState({ bar: 0, tabs: 0 });
  const index = Math.min(chosen ?? Math.max(0, tags.findIndex((tag) => entryTags.has(tag.get('id')))), tags.size - 1);
  const sharesWidth = tags.size <= MOST_IN_SIGHT;
  useEffect(() => {
    if (!sharesWidth) bar.current?.scrollTo({ x: ((widths.tabs - widths.bar) * index) / (tags.size - 1) });
  }, [index, sharesWidth, tags.size, widths]);
  if (tags.isEmpty()) return null;

  // Names can repeat, ids can't.
  const routes = tags.toArray().map((tag) => ({ key: tag.get('id'), name: tag.get('id') }));
  const label = Object.fromEntries(tags.map((tag) => [tag.get('id'), tag.get('name')]));
  const colorFocus = Object.fromEntries(routes.map(({ name }) => [name, color]));
  return (
    <View style={styles.screen}>
      <View style={[styles.bar, { backgroundColor: backGroundHeaderApp }]}>
        <ScrollView
          ref={bar}
          horizontal
          tabIndex={-1}
          showsHorizontalScrollIndicator={false}
          onLayout={({ nativeEvent }) => setWidths((held) => ({ ...held, bar: nativeEvent.layout.width }))}
          onContentSizeChange={(tabs) => setWidths((held) => ({ ...held, tabs }))}
        >
          <TopTabBar
            navigation={{ navigate: (name) => setChosen(routes.findIndex((route) => route.name === name)) }}
            navigationState={{ index, routes }}
            showLabel
            label={label}
            labelStyle={[styles.label, { color: colorFonText }]}
            labelFocusStyle={{ color }}
            tabStyle={[styles.tab, sharesWidth && { width: widths.bar / tags.size }]}
            indicator
            colorFocus={colorFocus}
          />
        </ScrollView>
      </View>
      <TagPages
        count={tags.size}
        index={index}
        onChange={setChosen}
        renderPage={(page) => <GroupEntryList groupId={groupId} tagId={routes[page]!.key} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  bar: { zIndex: 1, height: 50, boxShadow: '0 1px 3px #0002' },
  tab: { height: 50, maxWidth: 220, paddingHorizontal: 14 },
  label: { fontSize: fontSizes.small },
});
