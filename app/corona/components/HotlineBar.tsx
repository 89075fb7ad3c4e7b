import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { dial } from '../../base/components/dial';
import { BoldText } from '../../base/components/texts/BoldText';
import { reportPhoto } from '../../overview/components/takePhoto';
import { settings } from '../../settings';
import type { AppNavigation } from '../../shell/navigation/types';

/** Two ways to reach the authorities at once: a call, or a photo of what is wrong. */
export const HotlineBar = ({ navigation }: { navigation: AppNavigation }) => (
  <View style={styles.bar}>
    <Half icon="call" label="ĐƯỜNG DÂY NÓNG" color="#f57c00" onPress={() => dial(settings.hotline)} />
    <Half icon="camera" label="PHẢN ÁNH" color="#546e7a" onPress={() => reportPhoto(navigation)} />
  </View>
);

interface HalfProps {
  icon: ComponentProps<typeof Ionicons>['name'];
  label: string;
  color: string;
  onPress: () => void;
}

const Half = ({ icon, label, color, onPress }: HalfProps) => (
  <Pressable accessibilityRole="button" onPress={onPress} style={({ pressed }) => [styles.half, { backgroundColor: color }, pressed && styles.pressed]}>
    <Ionicons name={icon} size={28} color="#fff" aria-hidden />
    <BoldText style={styles.label}>{label}</BoldText>
  </Pressable>
);

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', height: 60, marginHorizontal: 12, borderRadius: 30, overflow: 'hidden' },
  half: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  pressed: { opacity: 0.7 },
  label: { color: '#fff', fontSize: 12 },
});
