import { Pressable, StyleSheet } from 'react-native';
import { AppText } from '../../../base/components';
import { dial } from '../../../base/components/dial';
import { ScrollPage } from '../../../base/components/screens/barRoom';
import { fontSizes } from '../../../contants/styles';
import { consultants } from '../../../settings/editions';
import type { ScreenProps } from '../../../shell/navigation/types';
import { CitizenScreen } from '../CitizenScreen';

/** Whom to ask for advice; `id` "vn" names those at home. */
export const KetNoiScreen = ({ navigation, route: { params } }: ScreenProps<'KetNoiScreen'>) => (
  <CitizenScreen isFilled title="Kết nối tư vấn" color="#6b8dc8" navigation={navigation}>
    <ScrollPage contentContainerStyle={styles.list}>
      {consultants[params?.id === 'vn' ? 'domestic' : 'foreign'].map(({ name, number }) => (
        <Pressable
          key={number}
          accessibilityRole="button"
          accessibilityLabel={`Gọi ${name}, ${number}`}
          onPress={() => dial(number)}
          style={({ pressed }) => [styles.contact, pressed && styles.pressed]}
        >
          <AppText numberOfLines={2} text={name} style={styles.name} />
          <AppText text={number} style={styles.number} />
        </Pressable>
      ))}
    </ScrollPage>
  </CitizenScreen>
);

const styles = StyleSheet.create({
  list: { alignItems: 'center', gap: 16, paddingVertical: 20 },
  contact: {
    minWidth: '60%',
    maxWidth: '92%',
    alignItems: 'center',
    gap: 2,
    paddingVertical: 12,
    paddingHorizontal: 20,
    borderRadius: 40,
    backgroundColor: '#c2560c',
  },
  pressed: { opacity: 0.7 },
  name: { fontSize: fontSizes.large, color: '#fff', textAlign: 'center' },
  number: { fontSize: 15, color: '#fff' },
});
