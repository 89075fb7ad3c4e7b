import Ionicons from '@expo/vector-icons/Ionicons';
import { Image } from 'expo-image';
import { Pressable, StyleSheet, View } from 'react-native';
import { ModalLayer } from '../../../../platform/modalLayer';
import type { MessageFile } from './files';

/** One photo, as large as the window allows. */
export const PhotoViewer = ({ photo, onClose }: { photo: MessageFile; onClose: () => void }) => (
  <ModalLayer label="Ảnh" onRequestClose={onClose}>
    <View style={styles.screen}>
      <Image source={photo.url} contentFit="contain" accessibilityLabel="Ảnh trong tin nhắn" style={styles.photo} />
      <Pressable accessibilityRole="button" accessibilityLabel="Đóng" onPress={onClose} style={styles.close}>
        <Ionicons name="close" size={26} color="#fff" />
      </Pressable>
    </View>
  </ModalLayer>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000' },
  photo: { flex: 1 },
  close: {
    position: 'absolute',
    top: 28,
    left: 12,
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: '#0008',
  },
});
