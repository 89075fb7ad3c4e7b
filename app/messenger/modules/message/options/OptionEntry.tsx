import Ionicons from '@expo/vector-icons/Ionicons';
import { Pressable, StyleSheet } from 'react-native';
import { AppText } from '../../../../base/components';
import { fontSizes, tolm_black } from '../../../../contants/styles';
import { bubbleStyles } from '../bubble/bubbleStyles';

interface Props {
  icon: keyof typeof Ionicons.glyphMap;
  label: string;
  color?: string;
  onPress: () => void;
}

export const OptionEntry = ({ icon, label, color = '#4a5568', onPress }: Props) => (
  <Pressable accessibilityRole="button" accessibilityLabel={label} onPress={onPress} style={({ pressed }) => [bubbleStyles.option, pressed && styles.pressed]}>
    <Ionicons name={icon} size={26} color={color} />
    <AppText text={label} numberOfLines={1} maxFontSizeMultiplier={1.3} style={styles.label} />
  </Pressable>
);

const styles = StyleSheet.create({
  pressed: { backgroundColor: '#eef0f8' },
  label: { marginTop: 6, fontSize: fontSizes.small, color: tolm_black },
});
