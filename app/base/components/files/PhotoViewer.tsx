import { Image } from 'expo-image';
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { fontSizes } from '../../../contants/styles';
import { ModalLayer } from '../../../platform/modalLayer';
import { AppText } from '../AppText';
import { CameraButton } from '../CameraButton';
import type { AttachedFile } from './files';

/** One photo, as large as the window allows. */
export function PhotoViewer({ photo, onClose }: { photo: Pick<AttachedFile, 'url'>; onClose: () => void }) {
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  return (
    <ModalLayer label="Ảnh" onRequestClose={onClose}>
      <View style={styles.screen}>
        {state === 'loading' && <ActivityIndicator size="large" color="#fff" accessibilityLabel="Đang tải" style={styles.note} />}
        {state === 'failed' && <View style={styles.note}><AppText text="Không tải được ảnh" style={styles.text} /></View>}
        <Image
          source={photo.url}
          contentFit="contain"
          accessibilityLabel="Ảnh"
          onLoad={() => setState('loaded')}
          onError={() => setState('failed')}
          style={styles.photo}
        />
        <CameraButton icon="close" label="Đóng" onPress={onClose} style={styles.close} />
      </View>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#000' },
  photo: { flex: 1 },
  note: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  text: { color: '#fff', fontSize: fontSizes.large },
  close: { position: 'absolute', top: 28, left: 12 },
});
