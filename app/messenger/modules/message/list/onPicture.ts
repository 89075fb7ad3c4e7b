import type { TextStyle } from 'react-native';

/** Keeps a small text readable on any part of a picture. */
export const onPicture: TextStyle = {
  paddingVertical: 4,
  paddingHorizontal: 12,
  borderRadius: 14,
  overflow: 'hidden',
  color: '#30343b',
  backgroundColor: '#ffffffcc',
};
