import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { AppText, TextButton } from '../../../../base/components';
import type { Id } from '../../../../base/types';
import { fontSizes, useTheme } from '../../../../contants/styles';
import { getColorTheme } from '../../../../session/selectors';
import { SuggestedUsers } from './SuggestedUsers';

interface Props {
  isEmpty: boolean;
  isLoading: boolean;
  isGroup: boolean;
  suggestions: number;
  rowHeight: number;
  onPress: (threadId: Id) => void;
  /** Given while nobody knows whether there are conversations. */
  onRetry: (() => void) | undefined;
}

/** Whom to talk to below a short list; else signs of older threads on their way. Leaves room for the round button. */
export function ListFooter({ isEmpty, isLoading, isGroup, suggestions, rowHeight, onPress, onRetry }: Props) {
  const theme = useTheme();
  const colorTheme = useSelector(getColorTheme);
  const emptyText = isGroup ? 'Bạn chưa ở trong nhóm nào.' : 'Bạn chưa có cuộc trò chuyện nào.';
  return (
    <View style={styles.footer}>
      {isEmpty && !isLoading && (
        <>
          <AppText text={onRetry ? 'Không tải được các cuộc trò chuyện.' : emptyText} style={[styles.empty, { color: theme.colorNickName }]} />
          {onRetry && <TextButton text="Thử lại" fill={colorTheme} onPress={onRetry} />}
        </>
      )}
      {suggestions > 0 && !(isEmpty && isLoading) ? (
        <SuggestedUsers limit={suggestions} height={rowHeight} onPress={onPress} />
      ) : (
        isLoading && <ActivityIndicator size="large" color={colorTheme} accessibilityLabel="Đang tải" style={styles.sign} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { minHeight: 88, paddingBottom: 88 },
  empty: { padding: 32, fontSize: fontSizes.large, textAlign: 'center' },
  sign: { paddingVertical: 20 },
});
