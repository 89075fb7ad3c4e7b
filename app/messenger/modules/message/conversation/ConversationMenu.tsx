import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ModalWrapper } from '../../../../base/components';
import { SheetOption } from '../../../../base/components/layers/BottomSheet';

interface Props {
  onHide: () => void;
  onMute: () => void;
  onColor: () => void;
}

/** What can be set for a conversation, below the button that opens it. */
export function ConversationMenu({ onHide, onMute, onColor }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <ModalWrapper
      isVisible
      label="Tùy chọn cuộc trò chuyện"
      onBackdropPress={onHide}
      onBackButtonPress={onHide}
      style={[styles.place, { paddingTop: top + 60 }]}
    >
      <View style={styles.card}>
        <SheetOption icon="notifications-off-outline" label="Tắt thông báo" onPress={onMute} />
        <SheetOption icon="color-palette-outline" label="Đổi màu" onPress={onColor} />
      </View>
    </ModalWrapper>
  );
}

const styles = StyleSheet.create({
  place: { justifyContent: 'flex-start', alignItems: 'flex-end', paddingRight: 8 },
  card: { width: 240, paddingVertical: 6, borderRadius: 12, backgroundColor: '#fff', boxShadow: '0 6px 24px #0004' },
});
