import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet, View } from 'react-native';
import { BottomSheet } from '../../../base/components/layers/BottomSheet';
import { AppText } from '../../../base/components/texts/AppText';
import { fontSizes, tolm_black, tolm_blue } from '../../../contants/styles';

interface Props {
  title: string;
  items: string[];
  value: string;
  onSelect: (item: string) => void;
  onClose: () => void;
}

/** Chooses one of a few values: a font, or a size. */
export function FontFamily({ title, items, value, onSelect, onClose }: Props) {
  const select = (item: string) => {
    onSelect(item);
    onClose();
  };
  return (
    <BottomSheet isTitled label={title} onClose={onClose}>
      <View accessibilityRole="radiogroup" accessibilityLabel={title}>
        {items.map((item) => (
          <Pressable
            key={item}
            accessibilityRole="radio"
            accessibilityLabel={item}
            aria-checked={item === value}
            onPress={() => select(item)}
            style={({ pressed }) => [styles.item, pressed && styles.pressed]}
          >
            <AppText text={item} style={styles.text} />
            {item === value && <Ionicons name="checkmark" size={22} color={tolm_blue} />}
          </Pressable>
        ))}
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  item: { minHeight: 46, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 20 },
  pressed: { backgroundColor: '#eef0f8' },
  text: { flex: 1, color: tolm_black, fontSize: fontSizes.large },
});
