import Ionicons from '@expo/vector-icons/Ionicons';
import { useState } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';
import { MapButton } from '../../../base/components/map';
import { AppText } from '../../../base/components/texts/AppText';
import { fontSizes, useTheme } from '../../../contants/styles';
import { getHeadingColor } from '../../../session/selectors';

const looks = [{ name: 'Sáng', isDark: false }, { name: 'Tối', isDark: true }];

interface Props {
  isDark: boolean;
  onChange: (isDark: boolean) => void;
  style: StyleProp<ViewStyle>;
}

/** A light map or a dark one. */
export function MapLookChooser({ isDark, onChange, style }: Props) {
  const { backGroundHeaderApp, titleColor } = useTheme();
  const color = useSelector(getHeadingColor);
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={[styles.row, style]}>
      <MapButton icon="ellipsis-horizontal" label="Nền bản đồ" onPress={() => setOpen(!isOpen)} />
      {isOpen && (
        <View accessibilityRole="radiogroup" accessibilityLabel="Nền bản đồ" style={[styles.looks, { backgroundColor: backGroundHeaderApp }]}>
          {looks.map((look) => (
            <Pressable
              key={look.name}
              accessibilityRole="radio"
              aria-checked={look.isDark === isDark}
              onPress={() => onChange(look.isDark)}
              style={({ pressed }) => [styles.look, pressed && styles.pressed]}
            >
              <Ionicons name={look.isDark === isDark ? 'checkbox' : 'square-outline'} size={20} color={color} aria-hidden />
              <AppText text={look.name} style={{ fontSize: fontSizes.small, color: titleColor }} />
            </Pressable>
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, pointerEvents: 'box-none' },
  looks: { flexDirection: 'row', paddingHorizontal: 6, borderRadius: 22, boxShadow: '0 1px 5px rgba(0, 0, 0, 0.35)' },
  look: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 10 },
  pressed: { opacity: 0.6 },
});
