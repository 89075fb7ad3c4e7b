import { StyleSheet, View } from 'react-native';
import { AppText } from '../../base/components';
import { fontSizes, useTheme } from '../../contants/styles';

/** Stands where an entry can't be had. */
export function ContentUnavailable() {
  const { titleColor, colorIconMessPost } = useTheme();
  return (
    <View style={styles.column}>
      <AppText text="Nội dung này không khả dụng" style={[styles.title, { color: titleColor }]} />
      <AppText text="Liên kết bạn truy cập có thể bị hỏng hoặc trang có thể bị gỡ." style={[styles.text, { color: colorIconMessPost }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { alignItems: 'center', gap: 10, paddingHorizontal: 24, paddingVertical: 32 },
  title: { fontSize: fontSizes.huge, textAlign: 'center' },
  text: { fontSize: fontSizes.large, textAlign: 'center' },
});
