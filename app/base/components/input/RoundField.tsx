import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { fontSizes, useTheme } from '../../../contants/styles';
import { familyOf } from '../../../contants/styles/faces';

/** A line to write in, for searches and names. Its placeholder names it. */
export function RoundField({ style, ...rest }: TextInputProps) {
  const { colorTextInput, colorFonText, backGroundMessagePost, colorIconMessPost } = useTheme();
  const colors = { color: colorTextInput, backgroundColor: backGroundMessagePost, outlineColor: colorIconMessPost };
  return (
    <TextInput
      accessibilityLabel={rest.placeholder}
      placeholderTextColor={colorFonText}
      {...rest}
      style={[styles.field, colors, style]}
    />
  );
}

const styles = StyleSheet.create({
  // Beside a button, browsers would push that out of the window.
  field: { minWidth: 0, minHeight: 44, paddingHorizontal: 16, borderRadius: 22, fontFamily: familyOf('Roboto-Regular'), fontSize: fontSizes.large, textAlign: 'left' },
});
