import { StyleSheet, View } from 'react-native';
import { ChatbotIcon } from './ChatbotIcon';

/** Stands where people have their picture. */
export const ChatbotAvatar = ({ size = 36 }: { size?: number }) => (
  <View
    collapsable={false}
    accessibilityRole="image"
    accessibilityLabel="Trợ lý"
    style={[styles.disc, { width: size, height: size, borderRadius: size / 2 }]}
  >
    <ChatbotIcon size={size * 0.7} color="#3f51b5" />
  </View>
);

const styles = StyleSheet.create({
  disc: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#e3e5ea' },
});
