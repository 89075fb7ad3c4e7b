import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { AppText } from '../../../../base/components';
import { webAddress } from '../../../../base/links';
import type { Id, PersistentMap, RootState } from '../../../../base/types';
import { useTheme } from '../../../../contants/styles';
import { entrySelector } from '../../../../feed/selectors';
import { CardHeader } from './CardHeader';
import { CardPicture } from './CardPicture';

/** A lesson of English. */
export function LessonCard({ entryId }: { entryId: Id }) {
  const { titleColor, backGroundTransparent } = useTheme();
  const data = useSelector((state: RootState) => entrySelector.get(state, entryId))?.get('data') as PersistentMap | undefined;
  if (!data) return <AppText text="Lỗi" style={[styles.error, { color: titleColor }]} />;
  return (
    <View style={[styles.card, { backgroundColor: backGroundTransparent }]}>
      <View style={styles.head}><CardHeader icon="school" title={String(data.get('title') ?? '')} note="Học tiếng anh" /></View>
      <CardPicture url={webAddress(data.get('urlImage'))} icon="school-outline" style={{ width: '100%', height: 200 }} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, paddingVertical: 20, borderBottomWidth: 5, borderBottomColor: '#e4e4e4' },
  head: { marginHorizontal: 15 },
  error: { padding: 20 },
});
