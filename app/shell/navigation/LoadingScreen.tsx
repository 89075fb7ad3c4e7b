import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { AppText, MediumText } from '../../base/components/AppText';
import { fontSizes, tolm_blue, useTheme } from '../../contants/styles';

/** Shown while a screen's program is fetched, or could not be. */
export function LoadingScreen({ onRetry }: { onRetry?: (() => void) | undefined }) {
  const theme = useTheme();
  if (!onRetry) {
    return (
      <View style={[styles.screen, { backgroundColor: theme.backGroundTab }]}>
        <ActivityIndicator size="large" color={tolm_blue} accessibilityLabel="Đang tải" />
      </View>
    );
  }
  return (
    <View style={[styles.screen, { backgroundColor: theme.backGroundTab }]}>
      <AppText text="Không tải được màn hình này. Hãy kiểm tra kết nối mạng." style={[styles.text, { color: theme.titleColor }]} />
      <Pressable accessibilityRole="button" onPress={onRetry} style={styles.button}>
        <MediumText text="Thử lại" style={styles.label} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32, gap: 20 },
  text: { fontSize: fontSizes.large, textAlign: 'center' },
  button: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 28, borderRadius: 22, backgroundColor: tolm_blue },
  label: { color: '#fff', fontSize: fontSizes.large },
});
