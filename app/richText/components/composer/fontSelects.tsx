import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { AppText } from '../../../base/components/texts/AppText';
import { FontFamily } from './FontFamily';
import { valueOf, type EditorTools } from './tools';

interface Font {
  attribute: string;
  title: string;
  valueDefault: string;
  items: string[];
  style: StyleProp<ViewStyle>;
}

const createFontSelectButton = ({ attribute, title, valueDefault, items, style }: Font) =>
  function FontSelectButton({ invoke, report, open }: EditorTools) {
    const isMixed = report.inlineStyle.some((name) => name.startsWith(`${attribute}:`));
    const value = valueOf(report, attribute) ?? (isMixed ? '' : valueDefault);
    const select = (chosen: string) => invoke.tell('editorInsertInlineStyleMultiValue', attribute, chosen);
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${title}: ${value || 'nhiều loại'}`}
        onPress={() => open((onClose) => <FontFamily {...{ title, items, value, onClose }} onSelect={select} />)}
        style={({ pressed }) => [styles.box, style, pressed && styles.pressed]}
      >
        <AppText text={value} numberOfLines={1} style={styles.value} />
      </Pressable>
    );
  };

export const FontFamilySelect = createFontSelectButton({
  attribute: 'font-family',
  title: 'Phông chữ',
  valueDefault: 'Open Sans',
  items: ['Noto Sans', 'Open Sans', 'Arial', 'Verdana', 'Courier New'],
  style: { flex: 1 },
});

export const FontSizeSelect = createFontSelectButton({
  attribute: 'font-size',
  title: 'Cỡ chữ',
  valueDefault: '11',
  items: ['8', '9', '10', '11', '12', '13', '14', '15', '16', '18', '20'],
  style: { width: 60, alignItems: 'center', borderLeftWidth: StyleSheet.hairlineWidth, borderColor: '#999' },
});

const styles = StyleSheet.create({
  box: { minHeight: 44, justifyContent: 'center' },
  pressed: { opacity: 0.6 },
  value: { color: '#000', fontSize: 18 },
});
