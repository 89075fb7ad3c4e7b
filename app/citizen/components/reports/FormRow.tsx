import Ionicons from '@expo/vector-icons/Ionicons';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { Pressable, StyleSheet, type View } from 'react-native';
import { AppText } from '../../../base/components/texts/AppText';
import { fontSizes, tolm_black } from '../../../contants/styles';
import type { FormIcon } from './FormField';
import { formColors, formStyles } from './formStyles';

interface Props {
  icon: FormIcon;
  color?: string;
  /** What the row tells, where its text alone doesn't say it. */
  label: string;
  text: string;
  /** Without it the row only shows something. */
  onPress?: () => void;
}

/** Something that isn't typed. */
export function FormRow({ icon, color = formColors.icon, label, text, onPress }: Props) {
  const row = useRef<View>(null);
  const hasLed = useRef(false);
  // Whoever goes by keyboard finds themselves where they left the form.
  useFocusEffect(useCallback(() => {
    if (!hasLed.current) return;
    hasLed.current = false;
    // By then the form can be seen again.
    const timer = setTimeout(() => row.current?.focus(), 100);
    return () => clearTimeout(timer);
  }, []));
  const open = () => {
    hasLed.current = true;
    onPress?.();
  };
  return (
    <Pressable
      ref={row}
      accessibilityRole={onPress ? 'button' : 'text'}
      accessibilityLabel={label === text ? label : `${label}: ${text}`}
      focusable={Boolean(onPress)}
      disabled={!onPress}
      onPress={open}
      style={({ pressed }) => [formStyles.row, styles.row, !onPress && styles.fixed, pressed && styles.pressed]}
    >
      <Ionicons name={icon} size={20} color={color} aria-hidden />
      <AppText text={text} style={styles.text} />
      {onPress && <Ionicons name="chevron-forward" size={18} color={formColors.icon} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 14, paddingVertical: 8 },
  fixed: { backgroundColor: '#f6f7f8', boxShadow: 'none' },
  pressed: { backgroundColor: '#eef4fa' },
  text: { flex: 1, color: tolm_black, fontSize: fontSizes.large },
});
