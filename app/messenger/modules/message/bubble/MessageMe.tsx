import { StyleSheet, View } from 'react-native';
import { themePalettes, useTheme } from '../../../../contants/styles';
import { quotedData } from '../../../quotes';
import { BubbleBody, type BubbleProps } from './BubbleBody';
import { bubbleShape, bubbleStyles } from './bubbleStyles';
import { QuoteBlock } from './QuoteBlock';

/** Paler than what was sent, but readable on each colour that white can be read on. */
const FAILED = '#e8e8e8';

/** A message of the user, at the right in the thread's colour. */
export function MessageMe({ message, colorThread, isFirst, isLast, onPressQuote }: BubbleProps) {
  const isDark = useTheme() === themePalettes.dark;
  const quoted = quotedData(message.get('data'));
  return (
    <View style={styles.column}>
      {quoted && <QuoteBlock data={quoted} isMe colorThread={colorThread} onPressQuote={onPressQuote} style={bubbleStyles.narrow} />}
      <BubbleBody
        isMe
        message={message}
        colorThread={colorThread}
        shape={bubbleShape(true, isFirst, isLast)}
        fill={isDark ? '#00000056' : colorThread}
        color={message.get('fetchStatus') === false ? FAILED : '#fff'}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // The margin at the right is where delivery marks stand.
  column: { alignItems: 'flex-end', paddingRight: 14 },
});
