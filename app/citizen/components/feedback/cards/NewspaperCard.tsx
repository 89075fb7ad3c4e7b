import { StackActions, useNavigation } from '@react-navigation/native';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { AppText } from '../../../../base/components';
import { isTime } from '../../../../base/timeLabels';
import type { Id, RootState } from '../../../../base/types';
import { fontSizes, useTheme } from '../../../../contants/styles';
import { useColumnWidth } from '../../../../feed/components/column';
import { homeEntriesSelector } from '../../../../feed/selectors';
import { CardHeader } from './CardHeader';
import { CardPicture } from './CardPicture';

/** An article of a newspaper. */
export function NewspaperCard({ entryId }: { entryId: Id }) {
  const navigation = useNavigation();
  const { titleColor, backGroundTransparent } = useTheme();
  const width = useColumnWidth();
  const article = useSelector((state: RootState) => homeEntriesSelector.get(state, entryId));
  const [title, source, text, picture] = ['title', 'chanel', 'description', 'image_url'].map((field) => String(article?.getIn(['data', field]) ?? ''));
  const published = Number(article?.getIn(['data', 'pub_date']));
  const date = published && isTime(published * 1000) ? new Date(published * 1000).toLocaleDateString('vi', { day: '2-digit', month: '2-digit', year: 'numeric' }) : '';
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => navigation.dispatch(StackActions.push('NewsContent', { newsId: entryId }))}
      style={({ pressed }) => [styles.card, { backgroundColor: backGroundTransparent }, pressed && styles.pressed]}
    >
      <View style={styles.text}>
        <CardHeader icon="newspaper" title={title!} note={`Đọc báo - ${source}   ${date}`} />
        <AppText numberOfLines={3} text={text} style={[styles.description, { color: titleColor }]} />
      </View>
      <CardPicture url={picture} icon="newspaper-outline" style={{ width, height: 200 }} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, paddingVertical: 15, borderBottomWidth: 5, borderBottomColor: '#e4e4e4' },
  pressed: { opacity: 0.7 },
  text: { gap: 10, marginHorizontal: 15 },
  description: { fontSize: fontSizes.large, lineHeight: 23 },
});
