import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { tolm_blue, useTheme } from '../../../contants/styles';
import { NotLoaded } from './NotLoaded';

/** Shown while a screen's program is fetched, or could not be. */
export function LoadingScreen({ onRetry }: { onRetry?: (() => void) | undefined }) {
  const theme = useTheme();
  if (onRetry) return <NotLoaded isScreen text="Không tải được màn hình này. Hãy kiểm tra kết nối mạng." textColor={theme.titleColor} onRetry={onRetry} />;
  return (
    <View style={[styles.screen, { backgroundColor: theme.backGroundTab }]}>
      <ActivityIndicator size="large" color={tolm_blue} accessibilityLabel="Đang tải" />
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
