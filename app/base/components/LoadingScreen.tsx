import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { fontSizes, tolm_blue, useTheme } from '../../contants/styles';
import { AppText } from './AppText';
import { TextButton } from './TextButton';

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
      <TextButton text="Thử lại" fill={tolm_blue} onPress={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32, gap: 20 },
  text: { fontSize: fontSizes.large, textAlign: 'center' },
});
