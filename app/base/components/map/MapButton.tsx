import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { useTheme } from '../../../contants/styles';
import { getHeadingColor } from '../../../session/selectors';
import { ImageButton } from '../buttons/ImageButton';

/** A round button that can be seen on any map. */
export function MapButton({ style, ...rest }: ComponentProps<typeof ImageButton>) {
  const { backGroundHeaderApp } = useTheme();
  const color = useSelector(getHeadingColor);
  return <ImageButton color={color} style={[styles.button, { backgroundColor: backGroundHeaderApp }, style]} {...rest} />;
}

const styles = StyleSheet.create({ button: { borderRadius: 22, boxShadow: '0 1px 5px rgba(0, 0, 0, 0.35)' } });
