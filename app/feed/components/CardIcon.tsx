import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { tolm_blue } from '../../contants/styles';

/** Stands where others have the picture of whoever wrote it. */
export const CardIcon = ({ name }: { name: ComponentProps<typeof Ionicons>['name'] }) => (
  <View aria-hidden style={styles.icon}><Ionicons name={name} size={22} color={tolm_blue} /></View>
);

const styles = StyleSheet.create({
  icon: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20, backgroundColor: '#e3e9f5' },
});
