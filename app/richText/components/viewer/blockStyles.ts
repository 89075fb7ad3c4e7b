import type { TextStyle, ViewStyle } from 'react-native';
import { fontSizes } from '../../../contants/styles';
import { familyOf } from '../../../contants/styles/faces';

interface BlockLook {
  text?: TextStyle;
  box?: ViewStyle;
  /** Of a heading. */
  level?: number;
}

const heading = (level: number, fontSize: number): BlockLook => ({
  level,
  text: { fontSize, lineHeight: Math.round(fontSize * 1.3), fontFamily: familyOf('Roboto-Medium') },
  box: { marginTop: 8, marginBottom: 4 },
});

const aligned = (textAlign: TextStyle['textAlign']): BlockLook => ({ text: { textAlign } });

const looks = new Map<string, BlockLook>([
  ['header-one', heading(1, 24)],
  ['header-two', heading(2, 20)],
  ['header-three', heading(3, 18)],
  ...['header-four', 'header-five', 'header-six'].map((type, index) => [type, heading(index + 4, fontSizes.large)] as const),
  ['blockquote', {
    text: { fontStyle: 'italic', opacity: 0.75 },
    box: { marginVertical: 4, paddingLeft: 14, borderLeftWidth: 4, borderLeftColor: '#a9b3c940' },
  }],
  ['code-block', { text: { fontFamily: 'monospace', fontSize: 14, lineHeight: 20 }, box: { paddingVertical: 2, paddingHorizontal: 10, backgroundColor: '#8080801f' } }],
  // Other clients write the second form.
  ...[':', '-'].flatMap((mark) => (['left', 'center', 'right', 'justify'] as const).map((side) => [`text-align${mark}${side}`, aligned(side)] as const)),
]);

const PLAIN: BlockLook = {};

/** Types that nobody here knows are plain paragraphs. */
export const blockLook = (type: string) => looks.get(type) ?? PLAIN;
