import { StyleSheet, View } from 'react-native';
import { themePalettes, tolm_gray, useTheme } from '../../../../contants/styles';
import { quotedData } from '../../../quotes';
import { BubbleBody, type BubbleProps } from './BubbleBody';
import { bubbleShape, bubbleStyles } from './bubbleStyles';
import { QuoteBlock } from './QuoteBlock';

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
        color={message.get('fetchStatus') === false ? tolm_gray : '#fff'}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // The margin at the right is where delivery marks stand.
  column: { alignItems: 'flex-end', paddingRight: 14 },
});
