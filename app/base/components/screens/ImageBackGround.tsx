import { Image } from 'expo-image';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import picture from '../../../contants/styles/pictures/citizenBackground.png';
import { isTablet } from '../../../platform/app';

/** Lays a screen on the citizens' background picture: dark enough for white texts at its top, light below. */
export const ImageBackGround = ({ children }: { children?: ReactNode }) => (
  <View style={styles.screen}>
    <Image source={picture} contentFit="cover" contentPosition="top" accessibilityLabel="" style={styles.picture} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  // Black texts and white ones must be readable before the picture has come.
  screen: { flex: 1, overflow: 'hidden', backgroundColor: '#6b8dc8' },
  // Wide screens leave out its foot, not its dark top.
  picture: { position: 'absolute', top: isTablet ? -20 : 0, width: '100%', height: 'auto', minHeight: '105%', aspectRatio: 1 / 2 },
});
