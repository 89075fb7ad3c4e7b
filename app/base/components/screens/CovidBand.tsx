import type { ReactNode } from 'react';
import { Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { covidHeaderPicture } from '../../../contants/styles';
import { useIsNarrow } from './useIsNarrow';

/** Lies across the top of a page, behind its title. */
export function CovidBand({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  const isNarrow = useIsNarrow();
  return (
    <View style={[styles.band, style]}>
      <Image source={covidHeaderPicture} resizeMode="cover" accessibilityLabel="" style={[styles.picture, isNarrow && styles.beginning]} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  // The colour is that of the picture's left edge, which wide windows go on from.
  band: { overflow: 'hidden', backgroundColor: '#9c2436' },
  picture: { position: 'absolute', right: 0, width: 400, height: '100%' },
  // The shield at its other end would lie in the title.
  beginning: { left: 0 },
});
