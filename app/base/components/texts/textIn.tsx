import type { ComponentType } from 'react';
import { StyleSheet, Text, type TextProps, type TextStyle } from 'react-native';
import type { Face } from '../../../contants/styles/faceFiles';
import { familyOf } from '../../../contants/styles/faces';

export interface AppTextProps extends TextProps {
  /** Shown in place of the children. */
  text?: string | undefined;
}

/** A text component in a face; whatever the caller's style sets wins. */
export function textIn(face: Face): ComponentType<AppTextProps> {
  const { fontFace } = StyleSheet.create({ fontFace: { fontFamily: familyOf(face) } });
  return function FaceText({ text, style, children, ...rest }) {
    return (
      <Text {...rest} style={[fontFace, style]}>
        {text || children}
      </Text>
    );
  };
}

/**
 * For texts whose words and pictures differ in height. Where a height of lines is asked for, a phone gives it to all lines of
 * a paragraph, and what is higher lies over its neighbours or is cut. Browsers make room by themselves, and pass this over.
 */
export const naturalLines: TextStyle = { lineHeight: undefined };
