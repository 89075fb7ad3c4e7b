import { StyleSheet, View } from 'react-native';
import { tolm_blue, useTheme } from '../../../../contants/styles';
import { quotedData } from '../../../quotes';
import { BubbleBody, type BubbleProps } from './BubbleBody';
import { bubbleShape, bubbleStyles } from './bubbleStyles';
import { QuoteBlock } from './QuoteBlock';

/** A message of somebody else, at the left. */
export function MessageOther({ message, colorThread, isFirst, isLast, onPressQuote }: BubbleProps) {
  const { backGroundMessOther } = useTheme();
  const quoted = quotedData(message.get('data'));
  return (
    <View style={styles.column}>
      {quoted && <QuoteBlock data={quoted} isMe={false} colorThread={colorThread} onPressQuote={onPressQuote} />}
      <BubbleBody
        isMe={false}
        message={message}
        colorThread={colorThread}
        shape={bubbleShape(false, isFirst, isLast)}
        fill={backGroundMessOther}
        color="#000"
        linkColor={tolm_blue}
        style={quoted && bubbleStyles.narrow}
      />
    </View>
  );
}

const styles = StyleSheet.create({ column: { width: '90%', alignItems: 'flex-start' } });
