import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { AppText } from '../../../../base/components';
import type { Id } from '../../../../base/types';
import { fontSizes, useTheme } from '../../../../contants/styles';
import { getColorTheme } from '../../../../shell/selectors';
import { SuggestedUsers } from './SuggestedUsers';

interface Props {
  isEmpty: boolean;
  isLoading: boolean;
  isGroup: boolean;
  suggestions: number;
  rowHeight: number;
  onPress: (threadId: Id) => void;
}

/** Whom to talk to below a short list; else signs of older threads on their way. Leaves room for the round button. */
export function ListFooter({ isEmpty, isLoading, isGroup, suggestions, rowHeight, onPress }: Props) {
  const theme = useTheme();
  const colorTheme = useSelector(getColorTheme);
  return (
    <View style={styles.footer}>
      {isEmpty && !isLoading && (
        <AppText
          text={isGroup ? 'Bạn chưa ở trong nhóm nào.' : 'Bạn chưa có cuộc trò chuyện nào.'}
          style={[styles.empty, { color: theme.colorNickName }]}
        />
      )}
      {suggestions > 0 ? (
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
