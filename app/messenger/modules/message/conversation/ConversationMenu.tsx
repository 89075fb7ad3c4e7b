import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { AppText, ModalWrapper } from '../../../../base/components';
import { fontSizes } from '../../../../contants/styles';

interface Props {
  isVisible: boolean;
  onHide: () => void;
  onMute: () => void;
  onColor: () => void;
}

/** What can be set for a conversation, below the button that opens it. */
export function ConversationMenu({ isVisible, onHide, onMute, onColor }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <ModalWrapper
      isVisible={isVisible}
      label="Tùy chọn cuộc trò chuyện"
      onBackdropPress={onHide}
      onBackButtonPress={onHide}
      style={[styles.place, { paddingTop: top + 60 }]}
    >
      <View style={styles.card}>
        <Entry icon="notifications-off-outline" text="Tắt thông báo" onPress={onMute} />
        <Entry icon="color-palette-outline" text="Đổi màu" onPress={onColor} />
      </View>
    </ModalWrapper>
  );
}

const Entry = ({ icon, text, onPress }: { icon: keyof typeof Ionicons.glyphMap; text: string; onPress: () => void }) => (
  <Pressable accessibilityRole="button" accessibilityLabel={text} onPress={onPress} style={({ pressed }) => [styles.entry, pressed && styles.pressed]}>
    <Ionicons name={icon} size={22} color="#5f6368" />
    <AppText text={text} style={styles.text} />
  </Pressable>
);

const styles = StyleSheet.create({
  place: { justifyContent: 'flex-start', alignItems: 'flex-end', paddingRight: 8 },
  card: { minWidth: 200, paddingVertical: 6, borderRadius: 12, backgroundColor: '#fff', boxShadow: '0 6px 24px #0004' },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 14, minHeight: 48, paddingHorizontal: 16 },
  pressed: { backgroundColor: '#eef0f8' },
  text: { fontSize: fontSizes.large, color: '#242424' },
});
