import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { AppText } from '../../../base/components/texts/AppText';
import { fontSizes } from '../../../contants/styles';
import { FontFamilySelect, FontSizeSelect } from './fontSelects';
import { BlockStyleButtons } from './styleButtons';
import { ToolIcon } from './ToolButton';
import type { EditorTools } from './tools';
import type { Insert } from './inserts';

/** All that a text can be given, in the place of the system keyboard. */
export const StyleEntryKeyboard = ({ tools, inserts }: { tools: EditorTools; inserts: Insert[] }) => (
  <ScrollView keyboardShouldPersistTaps="always" style={styles.keyboard}>
    <View style={styles.row}>
      <FontFamilySelect {...tools} />
      <FontSizeSelect {...tools} />
    </View>
    <ScrollView horizontal showsHorizontalScrollIndicator={false} keyboardShouldPersistTaps="always">
      <BlockStyleButtons {...tools} />
    </ScrollView>
    {inserts.map(({ icon, color, label, run }) => (
      <Pressable key={label} accessibilityRole="button" onPress={run} style={({ pressed }) => [styles.row, pressed && styles.pressed]}>
        <ToolIcon name={icon} size={25} color={color} />
        <AppText text={label} style={styles.label} />
      </Pressable>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  keyboard: { flex: 1, backgroundColor: '#fff' },
  row: { minHeight: 45, flexDirection: 'row', alignItems: 'center', gap: 9, paddingLeft: 9 },
  pressed: { backgroundColor: '#eef0f8' },
  label: { flex: 1, color: '#000', fontSize: fontSizes.large },
});
