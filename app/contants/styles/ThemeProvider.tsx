import { createContext, useContext, type ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { getTheme } from '../../shell/selectors';
import { themePalettes, type Palette } from './palettes';

const ThemeContext = createContext<Palette>(themePalettes.light);

/** Companies name their own themes; all but "light" are dark. */
export const isDarkTheme = (theme?: string) => Boolean(theme) && theme !== 'light';

export function ThemeProvider({ children }: { children?: ReactNode }) {
  const isDark = isDarkTheme(useSelector(getTheme));
  return <ThemeContext value={isDark ? themePalettes.dark : themePalettes.light}>{children}</ThemeContext>;
}

/** The colours of the theme in force. */
export const useTheme = () => useContext(ThemeContext);
