import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { ImageButton } from './ImageButton';

/** A round button that can be seen over any picture. */
export const CameraButton = ({ style, ...rest }: ComponentProps<typeof ImageButton>) => (
  <ImageButton size={26} {...rest} style={[styles.button, style]} />
);

const styles = StyleSheet.create({ button: { width: 48, height: 48, borderRadius: 24, backgroundColor: '#0007' } });
