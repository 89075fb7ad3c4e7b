import { useEffect, useRef, useSyncExternalStore } from 'react';
import { StyleSheet, Text, TextInput, useWindowDimensions } from 'react-native';
import { fontSizes } from '../../../contants/styles';
import { familyOf } from '../../../contants/styles/faces';
import { mentionStyle } from './mentions';
import { runsOf } from './styledText';
import type { RichTextFieldProps } from './types';

const PLACEHOLDER = '#8e8e8e';
const PADDING = 11;
const LINE = 21;

/** A text field that can draw parts of its text in styles of their own. */
export function RichTextField({
  store, accessibilityLabel, color, placeholder, maxHeight, softKeyboard = true, setRefInput, onFocus, onBlur,
}: RichTextFieldProps) {
  const value = useSyncExternalStore(store.follow, store.getValue);
  const input = useRef<TextInput>(null);
  const { fontScale } = useWindowDimensions();

  // Only at the start: the input stays the same for as long as the field is drawn.
  // eslint-disable-next-line react-hooks/exhaustive-deps
  useEffect(() => setRefInput?.(input.current!), []);

  useEffect(() => store.follow(() => {
    // Emptied by the program, the phone's keyboard would go on with the word that it was composing.
    if (!store.text) input.current?.clear();
  }), [store]);

  useEffect(() => {
    if (!softKeyboard) input.current?.blur();
  }, [softKeyboard]);

  return (
    <TextInput
      ref={input}
      multiline
      scrollEnabled
      accessibilityLabel={accessibilityLabel}
      placeholder={placeholder}
      placeholderTextColor={PLACEHOLDER}
      // However large the letters are, one line can be read.
      style={[styles.input, { color, maxHeight: Math.max(maxHeight, 2 * PADDING + LINE * fontScale) }]}
      onFocus={onFocus}
      onBlur={onBlur}
      // The text is told before the caret. What stood behind the caret mostly still does.
      onChangeText={(text) => store.change(text, Math.max(0, text.length - (store.text.length - store.selection.end)))}
      onSelectionChange={({ nativeEvent }) => store.select(nativeEvent.selection)}
    >
      {value.text !== '' && (
        <Text>
          {runsOf(value).map((run, index) => (
            <Text key={index} style={run.styles.includes('mention') && mentionStyle}>{run.text}</Text>
          ))}
        </Text>
      )}
    </TextInput>
  );
}

const styles = StyleSheet.create({
  input: {
    paddingVertical: PADDING,
    paddingLeft: 12,
    paddingRight: 0,
    fontFamily: familyOf('Roboto-Regular'),
    fontSize: fontSizes.large,
    lineHeight: LINE,
    textAlignVertical: 'center',
  },
});
