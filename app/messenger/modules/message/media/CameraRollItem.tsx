import { Image } from 'expo-image';
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { MediumText } from '../../../../base/components';
import { tolm_blue } from '../../../../contants/styles';

interface Props {
  uri: string;
  label: string;
  /** Which one of the chosen photos it is, from 1; 0 while it isn't chosen. */
  place: number;
  onPress: (uri: string) => void;
}

export const CameraRollItem = memo(function CameraRollItem({ uri, label, place, onPress }: Props) {
  return (
    <Pressable accessibilityRole="checkbox" accessibilityLabel={label} aria-checked={place > 0} onPress={() => onPress(uri)} style={styles.cell}>
      <Image source={uri} contentFit="cover" accessibilityLabel="" style={[styles.picture, place > 0 && styles.dimmed]} />
      <View style={[styles.mark, place > 0 && styles.chosen]}>
        {place > 0 && <MediumText text={String(place)} maxFontSizeMultiplier={1.2} style={styles.number} />}
      </View>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  cell: { width: '33.333%', aspectRatio: 1, padding: 1 },
  picture: { flex: 1 },
  dimmed: { opacity: 0.5 },
  // It has to be seen on a white photo, too.
  mark: {
    position: 'absolute', top: 6, right: 6, width: 28, height: 28, alignItems: 'center', justifyContent: 'center', borderWidth: 2, borderColor: '#fff',
    borderRadius: 14, backgroundColor: '#0005',
  },
  chosen: { borderWidth: 0, backgroundColor: tolm_blue },
  number: { color: '#fff', fontSize: 14 },
});
