import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { LightText, MediumText, RelativeTime, UriImage } from '../../base/components';
import type { Id, RootState } from '../../base/types';
import { useTheme } from '../../contants/styles';
import { groupSelectors } from '../../organisation/selectors';
import type { AppNavigation } from '../../shell/navigation/types';
import { entrySelector, tagSelector } from '../selectors';
import { useColumnWidth } from './column';
import { getEntryThumbnail } from './thumbnail';

const KIND_COLORS: Record<string, string | undefined> = { urgen: '#f42d54', notify: '#0068b3' };

interface Props {
  entryId: Id;
  groupId?: Id;
  tagId?: Id;
  /** Kind of the news. */
  type?: string | undefined;
  /** An article of a handbook, headed by its tag. */
  camnang?: boolean | undefined;
  hiddenEntryInfo?: boolean | string | undefined;
  notSignIn?: boolean;
}

/** A piece of news in a list: its picture, its title, and where and when it was. */
export const NewsListItem = memo(function NewsListItem({ entryId, groupId = '', tagId = '', type = '', camnang, hiddenEntryInfo, notSignIn }: Props) {
  const navigation = useNavigation<AppNavigation>();
  const { titleColor, colorTimeEntry } = useTheme();
  const height = useColumnWidth() / 3.3;
  const entry = useSelector((state: RootState) => entrySelector.get(state, entryId));
  const extend = useSelector((state: RootState) => entrySelector.getExtend(state, entryId));
  const groupName = useSelector((state: RootState) =>
    camnang ? (tagSelector.getField(state, tagId, 'name') as string | undefined) : groupSelectors.getGroupName(state, groupId),
  );
  const data = entry?.get('data');
  if (!data) return null;

  const open = () =>
    navigation.navigate('FeedDetailScreen', {
      groupId, entryId, groupName, type, camnang, notSignIn, hiddenEntryInfo: hiddenEntryInfo ? String(hiddenEntryInfo) : undefined,
    });
  const place: unknown = extend && extend.get('locate');
  const thumbnail = getEntryThumbnail(entry);
  const note = { color: KIND_COLORS[type] ?? colorTimeEntry };
  const picture = { width: height, height: height - 30 };
  return (
    <Pressable accessibilityRole="button" onPress={open} style={[styles.row, { minHeight: height }]}>
      {thumbnail ? (
        <UriImage url={thumbnail} styles={[styles.picture, picture]} />
      ) : (
        <View style={[styles.picture, styles.standIn, picture]}><Ionicons name="newspaper-outline" size={34} color="#7c93c3" /></View>
      )}
      <View style={styles.texts}>
        <MediumText numberOfLines={3} text={data.get('title') || data.get('content')} style={[styles.title, { color: titleColor }]} />
        <View style={styles.notes}>
          {typeof place === 'string' && place !== '' && <LightText numberOfLines={1} text={place} style={[styles.note, styles.place, note]} />}
          <RelativeTime value={data.get('createdTime')} style={[styles.note, note]} />
        </View>
      </View>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 14, marginHorizontal: 15, paddingVertical: 12.5, borderBottomWidth: 0.65, borderBottomColor: '#ccc' },
  picture: { borderRadius: 3 },
  standIn: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#e3e9f5' },
  texts: { flex: 1, justifyContent: 'space-between', gap: 6 },
  title: { fontSize: 15, lineHeight: 20 },
  notes: { flexDirection: 'row', gap: 8 },
  note: { fontSize: 11, lineHeight: 18.67 },
  place: { flexShrink: 1 },
});
