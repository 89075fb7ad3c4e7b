import Ionicons from '@expo/vector-icons/Ionicons';
import { memo, useEffect, useRef, useState, type ComponentProps, type ReactNode } from 'react';
import { StyleSheet, TextInput, useWindowDimensions, View, type TextInputProps, type TextStyle, type ViewStyle } from 'react-native';
import { AppText } from '../../../base/components/texts/AppText';
import { fontSizes, tolm_black } from '../../../contants/styles';
import { familyOf } from '../../../contants/styles/faces';
import { formColors, formStyles } from './formStyles';

export type FormIcon = ComponentProps<typeof Ionicons>['name'];

interface Props extends Omit<TextInputProps, 'style' | 'onChangeText'> {
  /** What `onWrite` knows the field by, where it isn't the label. */
  name?: string;
  onWrite: (name: string, text: string) => void;
  /** Stays in sight above what is written. */
  label: string;
  icon?: FormIcon | undefined;
  /** Stands below the text, in the same frame. */
  children?: ReactNode;
}

/** A line to write in, or several. Drawn anew only when it changes itself: a letter must not wait for a whole form. */
export const FormField = memo(function FormField({
  label, name = label, onWrite, icon, children, placeholder = label, numberOfLines = 1, ...input
}: Props) {
  const [isFocused, setFocused] = useState(false);
  const line = useRef<View>(null);
  const { height } = useWindowDimensions();
  useEffect(() => {
    // Phones see to this by themselves; a page may get lower when the keyboard comes, after the field has been entered.
    if (isFocused) (line.current as Partial<HTMLElement> | null)?.scrollIntoView?.({ block: 'nearest' });
  }, [isFocused, height]);
  const isLong = numberOfLines > 1;
  return (
    <View style={[formStyles.row, styles.frame, isFocused && styles.focused]}>
      <View ref={line} style={styles.line}>
        {icon && <Ionicons name={icon} size={20} color={formColors.icon} aria-hidden />}
        <View style={styles.field}>
          {Boolean(input.value) && (
            <AppText aria-hidden numberOfLines={1} text={label} style={[styles.label, isFocused && styles.focusedLabel]} />
          )}
          <TextInput
            accessibilityLabel={label}
            placeholder={placeholder}
            placeholderTextColor={formColors.hint}
            multiline={isLong}
            numberOfLines={numberOfLines}
            {...input}
            onChangeText={(text) => onWrite(name, text)}
            onFocus={() => setFocused(true)}
            onBlur={() => setFocused(false)}
            style={[styles.input, isLong && [styles.long, { minHeight: numberOfLines * LINE }]]}
          />
        </View>
      </View>
      {children}
    </View>
  );
});

const LINE = 22;

const styles = StyleSheet.create({
  frame: { justifyContent: 'center' },
  focused: { borderColor: formColors.blue },
  // Scrolled to, it brings its frame along.
  line: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 14, scrollMargin: 8 } as ViewStyle,
  field: { flex: 1, paddingVertical: 4 },
  label: { color: formColors.hint, fontSize: 12, lineHeight: 15 },
  focusedLabel: { color: formColors.blue },
  input: { padding: 0, outlineColor: 'transparent', color: tolm_black, fontFamily: familyOf('Roboto-Regular'), fontSize: fontSizes.large, lineHeight: LINE, textAlign: 'left' },
  // Grows with what is written, which browsers have to be told.
  long: { textAlignVertical: 'top', fieldSizing: 'content' } as TextStyle,
});
