import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps, ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { fontSizes, tolm_black } from '../../../contants/styles';
import { KeyboardAccessory } from '../richText/KeyboardAccessory';
import { AboveBar, BarRoom } from '../screens/barRoom';
import { AppText, MediumText } from '../texts/AppText';
import { ModalWrapper } from './ModalWrapper';

interface SheetProps {
  /** What assistive technology calls the sheet. */
  label: string;
  /** Shows that above it, too. */
  isTitled?: boolean;
  /** Somebody may write in it: it stays above the keyboard, and leaves more of the screen in sight. */
  hasField?: boolean;
  onClose: () => void;
  children: ReactNode;
}

/** A menu at the bottom of a darkened screen. */
export function BottomSheet({ label, isTitled = false, hasField = false, onClose, children }: SheetProps) {
  return (
    <ModalWrapper isVisible label={label} backdropOpacity={0.4} onBackdropPress={onClose} onBackButtonPress={onClose}>
      <View style={[styles.sheet, hasField && styles.lower]}>
        <View style={styles.grip} />
        <ScrollView keyboardShouldPersistTaps="handled">
          {isTitled && <MediumText accessibilityRole="header" text={label} style={styles.title} />}
          {children}
        </ScrollView>
        <BarRoom />
      </View>
      {hasField && <AboveBar><KeyboardAccessory height={0}>{null}</KeyboardAccessory></AboveBar>}
    </ModalWrapper>
  );
}

interface OptionProps {
  icon: ComponentProps<typeof Ionicons>['name'];
  label: string;
  color?: string;
  onPress: () => void;
}

export const SheetOption = ({ icon, label, color = tolm_black, onPress }: OptionProps) => (
  <Pressable accessibilityRole="button" accessibilityLabel={label} onPress={onPress} style={({ pressed }) => [styles.option, pressed && styles.pressed]}>
    <Ionicons name={icon} size={24} color={color} />
    <AppText text={label} style={[styles.label, { color }]} />
  </Pressable>
);

const styles = StyleSheet.create({
  sheet: {
    width: '100%', maxWidth: 480, maxHeight: '80%', alignSelf: 'center', paddingVertical: 8, borderTopLeftRadius: 20, borderTopRightRadius: 20,
    backgroundColor: '#fff',
  },
  lower: { flexShrink: 1, maxHeight: '60%' },
  grip: { width: 36, height: 4, alignSelf: 'center', marginBottom: 6, borderRadius: 2, backgroundColor: '#d0d3d9' },
  title: { paddingVertical: 10, paddingHorizontal: 20, color: tolm_black, fontSize: fontSizes.large },
  option: { flexDirection: 'row', alignItems: 'center', gap: 16, minHeight: 52, paddingHorizontal: 20, paddingVertical: 8 },
  pressed: { backgroundColor: '#eef0f8' },
  label: { flex: 1, fontSize: fontSizes.large },
});
