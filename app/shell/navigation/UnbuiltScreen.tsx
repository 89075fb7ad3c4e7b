import Ionicons from '@expo/vector-icons/Ionicons';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { AppText, MediumText } from '../../base/components/AppText';
import { BackHeader } from '../../base/components/BackHeader';
import { fontSizes, tolm_blue, useTheme } from '../../contants/styles';

interface Props {
  title: string;
  /** Absent where the host draws the window and its way back. */
  navigation?: { goBack: () => void };
}

/** Says openly that a feature is still to come. */
export function UnbuiltScreen({ title, navigation }: Props) {
  const theme = useTheme();
  return (
    <SafeAreaView style={[styles.screen, { backgroundColor: theme.backGroundTab }]}>
      {navigation && <BackHeader navigationApp={navigation} text={title} colorText={theme.titleColor} />}
      <View style={styles.body}>
        <View style={styles.badge}>
          <Ionicons name="construct-outline" size={44} color={tolm_blue} />
        </View>
        <MediumText text="Chưa có trong bản này" accessibilityRole="header" style={[styles.heading, { color: theme.titleColor }]} />
        <AppText
          text={`“${title}” đang được hoàn thiện và sẽ có trong một bản cập nhật sau.`}
          style={[styles.text, { color: theme.colorTextInfo }]}
        />
      </View>
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  body: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32, gap: 12 },
  badge: { width: 96, height: 96, borderRadius: 48, marginBottom: 8, alignItems: 'center', justifyContent: 'center', backgroundColor: '#e8eaf6' },
  heading: { fontSize: fontSizes.huge, textAlign: 'center' },
  text: { maxWidth: 360, fontSize: fontSizes.large, lineHeight: 24, textAlign: 'center' },
});
