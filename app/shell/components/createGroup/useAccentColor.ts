import { useSelector } from 'react-redux';
import { useTheme } from '../../../contants/styles';
import { getColorTheme, getTheme } from '../../../session/selectors';

/** The company's colour; on dark ground, where it can't be read, that of the palette. */
export function useAccentColor(): string {
  const colorTheme = useSelector(getColorTheme);
  const isLight = useSelector(getTheme) === 'light';
  const { colorIconMessPost } = useTheme();
  return isLight ? colorTheme : colorIconMessPost;
}
