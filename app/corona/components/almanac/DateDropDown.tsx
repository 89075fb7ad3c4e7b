import Ionicons from '@expo/vector-icons/Ionicons';
import { useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { AppText, MediumText } from '../../../base/components';
import { useTheme } from '../../../contants/styles';

interface Props {
  label: string;
  value: number;
  /** Without them it only shows the value. */
  options?: number[];
  isOpen?: boolean;
  onToggle?: () => void;
  onSelect?: (value: number) => void;
}

/** One part of a date, with a list hanging under it while it is open. */
export function DateDropDown({ label, value, options, isOpen = false, onToggle, onSelect }: Props) {
  const { backGroundTab, colorPlaceLink, titleColor, borderColorBtnComment } = useTheme();
  const list = useRef<ScrollView>(null);
  const surface = { backgroundColor: backGroundTab, borderColor: borderColorBtnComment };
  const showChosen = () => options && list.current?.scrollTo({ y: (options.indexOf(value) - 1) * ROW, animated: false });
  return (
    <View style={isOpen && styles.front}>
      <Pressable
        accessibilityRole={options && 'button'}
        accessibilityLabel={`${label} ${value}`}
        aria-expanded={options && isOpen}
        disabled={!options}
        onPress={onToggle}
        style={({ pressed }) => [styles.box, surface, pressed && styles.pressed]}
      >
        <MediumText text={String(value)} style={[styles.value, { color: colorPlaceLink }]} />
        {options && <Ionicons name="caret-down" size={12} color={colorPlaceLink} />}
      </Pressable>
      {isOpen && options && (
        <ScrollView ref={list} nestedScrollEnabled onLayout={showChosen} style={[styles.list, surface]}>
          {options.map((option) => (
            <Pressable
              key={option}
              accessibilityRole="radio"
              accessibilityLabel={`${label} ${option}`}
              aria-checked={option === value}
              onPress={() => onSelect?.(option)}
              style={({ pressed }) => [styles.row, pressed && styles.pressed]}
            >
              <AppText text={String(option)} style={[styles.option, { color: option === value ? colorPlaceLink : titleColor }]} />
            </Pressable>
          ))}
        </ScrollView>
      )}
    </View>
  );
}

const ROW = 44;

const styles = StyleSheet.create({
  front: { zIndex: 1 },
  box: {
    width: 96, height: ROW, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, borderWidth: 1, borderRadius: 12,
  },
  pressed: { opacity: 0.6 },
  value: { fontSize: 17, fontWeight: 'bold' },
  list: { position: 'absolute', top: ROW + 4, width: 96, height: 3 * ROW, borderWidth: 1, borderRadius: 12, boxShadow: '0 4px 12px #0003' },
  row: { height: ROW, alignItems: 'center', justifyContent: 'center' },
  option: { fontSize: 16 },
});
