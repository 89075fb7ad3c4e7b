import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, View } from 'react-native';
import { BottomSheet } from '../../../base/components/layers/BottomSheet';

const colors: [value: string, name: string][] = [
  ['#000000', 'Đen'], ['#5f6368', 'Xám đậm'], ['#9e9e9e', 'Xám'], ['#dadce0', 'Xám nhạt'], ['#ffffff', 'Trắng'],
  ['#d32f2f', 'Đỏ'], ['#f57c00', 'Cam'], ['#fbc02d', 'Vàng'], ['#388e3c', 'Xanh lá'], ['#00897b', 'Xanh ngọc'],
  ['#0288d1', 'Xanh da trời'], ['#3f51b5', 'Xanh dương'], ['#7b1fa2', 'Tím'], ['#c2185b', 'Hồng'], ['#795548', 'Nâu'],
  ['#ffcdd2', 'Đỏ nhạt'], ['#ffe0b2', 'Cam nhạt'], ['#fff59d', 'Vàng nhạt'], ['#c8e6c9', 'Xanh lá nhạt'], ['#bbdefb', 'Xanh dương nhạt'],
];

interface Props {
  titleHeader: string;
  value: string | undefined;
  /** Gets nothing where the text is to have no colour of its own. */
  onSelect: (color: string) => void;
  onClose: () => void;
}

export function ColorPicker({ titleHeader, value, onSelect, onClose }: Props) {
  const select = (color: string) => {
    onSelect(color);
    onClose();
  };
  return (
    <BottomSheet isTitled label={titleHeader} onClose={onClose}>
      <View accessibilityRole="radiogroup" accessibilityLabel={titleHeader} style={styles.colors}>
        <Swatch name="Mặc định" isChosen={!value} onPress={() => select('')} />
        {colors.map(([color, name]) => (
          <Swatch key={color} color={color} name={name} isChosen={color === value} onPress={() => select(color)} />
        ))}
      </View>
    </BottomSheet>
  );
}

interface SwatchProps {
  color?: string;
  name: string;
  isChosen: boolean;
  onPress: () => void;
}

const Swatch = ({ color, name, isChosen, onPress }: SwatchProps) => (
  <Pressable accessibilityRole="radio" accessibilityLabel={name} aria-checked={isChosen} onPress={onPress} style={styles.cell}>
    <View style={[styles.color, isChosen && styles.chosen, { backgroundColor: color }]}>
      {!color && <Ionicons name="close" size={22} color="#5f6368" />}
    </View>
  </Pressable>
);

const styles = StyleSheet.create({
  colors: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 12 },
  cell: { width: '14.28%', height: 52, alignItems: 'center', justifyContent: 'center' },
  color: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center', borderWidth: 1, borderColor: '#c4c7cc', borderRadius: 18 },
  chosen: { borderWidth: 3, borderColor: '#3f51b5' },
});
