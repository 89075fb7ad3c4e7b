import { StyleSheet, type ViewStyle } from 'react-native';

const ROUND = 17;
/** Where a bubble meets the next one of its run. */
const JOINED = 6;

/** What all parts of a conversation measure alike. */
export const bubbleStyles = StyleSheet.create({
  /** A quote, and the answer below it. */
  narrow: { maxWidth: 241 },
  video: { width: 241, height: 141, borderRadius: 10 },
  /** A row of the sheet that a message's menu shows, and an entry in it. */
  optionRow: { flexDirection: 'row', height: 80 },
  option: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});

export type BubbleShape = Pick<
  ViewStyle,
  'borderTopLeftRadius' | 'borderTopRightRadius' | 'borderBottomLeftRadius' | 'borderBottomRightRadius'
>;

/** Bubbles of one run lean on each other at their sender's side. */
export function bubbleShape(isMe: boolean, isFirst: boolean, isLast: boolean): BubbleShape {
  const top = isFirst ? ROUND : JOINED;
  const bottom = isLast ? ROUND : JOINED;
  return {
    borderTopLeftRadius: isMe ? ROUND : top,
    borderBottomLeftRadius: isMe ? ROUND : bottom,
    borderTopRightRadius: isMe ? top : ROUND,
    borderBottomRightRadius: isMe ? bottom : ROUND,
  };
}
