import { StyleSheet, View } from 'react-native';
import { AppText } from '../../../../base/components';
import type { Id } from '../../../../base/types';
import { useTheme } from '../../../../contants/styles';
import { INTERNAL_EDITION, nameApp } from '../../../../settings/editions';
import { ThreadTagBar } from './ThreadTagBar';
import { TransferData } from './TransferData';

const OFFLINE_LINE = 18.9;
const hasTransfer = nameApp === INTERNAL_EDITION;

export const topHeight = (isOnline: boolean) => (hasTransfer ? 103 : 50) + (isOnline ? 0 : OFFLINE_LINE);

interface Props {
  isOnline: boolean;
  onPress: (threadId: Id) => void;
}

/** What scrolls with the list above its first thread. */
export function ListTop({ isOnline, onPress }: Props) {
  const theme = useTheme();
  return (
    <View style={{ height: topHeight(isOnline) }}>
      {!isOnline && (
        <AppText
          accessibilityRole="alert"
          maxFontSizeMultiplier={1.1}
          text="Không có kết nối. Đang hiện tin đã lưu."
          style={[styles.offline, { color: theme.colorFonText }]}
        />
      )}
      <ThreadTagBar />
      {hasTransfer && <TransferData onPress={onPress} />}
    </View>
  );
}

const styles = StyleSheet.create({
  offline: { height: OFFLINE_LINE, lineHeight: OFFLINE_LINE, fontSize: 13, textAlign: 'center' },
});
