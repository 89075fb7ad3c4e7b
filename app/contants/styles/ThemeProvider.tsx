import { createContext, useContext, type ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { getTheme } from '../../shell/selectors';
import { themePalettes, type Palette } from './palettes';

const ThemeContext = createContext<Palette>(themePalettes.light);

/** Companies name their own themes; all but "light" are dark. */
export const paletteOf = (theme?: string): Palette =>
  !theme || theme === 'light' ? themePalettes.light : themePalettes.dark;

export function ThemeProvider({ children }: { children?: ReactNode }) {
  return <ThemeContext value={paletteOf(useSelector(getTheme))}>{children}</ThemeContext>;
}

/** The colours of the theme in force. */
export const useTheme = () => useContext(ThemeContext);
