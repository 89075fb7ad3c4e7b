import { useIsFocused, useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { MediumText, TextButton } from '../../base/components';
import { ScrollPage } from '../../base/components/screens/barRoom';
import { appHomeId } from '../../settings/editions';
import type { AppNavigation } from '../../shell/navigation/types';
import type { NewsCategory } from './newsCategories';
import { NewsEntryList } from './NewsEntryList';
import { NewsGroupEntryList } from './NewsGroupEntryList';

/** So many of each category. */
const FIRST = 4;

/** The newest of every category on one page. While another screen is in front, it holds none of them. */
export function TagOverview({ listTag }: { listTag: NewsCategory[] }) {
  const navigation = useNavigation<AppNavigation>();
  const isFocused = useIsFocused();
  return (
    <ScrollPage contentContainerStyle={styles.page}>
      {isFocused && listTag.map(({ id, nameExtends, link }) => (
        <View key={link}>
          <MediumText accessibilityRole="header" aria-level={2} numberOfLines={2} text={nameExtends} style={styles.heading} />
          {id === appHomeId ? <NewsEntryList groupId={id} count={FIRST} /> : <NewsGroupEntryList groupId={id} count={FIRST} />}
          <TextButton text="Xem thêm" color="#fff" hint={nameExtends} onPress={() => navigation.navigate('NewsScreen', { id: link })} style={styles.more} />
        </View>
      ))}
    </ScrollPage>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 20, paddingBottom: 80, gap: 20 },
  heading: { padding: 15, backgroundColor: '#00000056', color: '#fff', fontSize: 15, textTransform: 'uppercase' },
  more: { borderRadius: 0, backgroundColor: '#00000056' },
});
