import { createContext, useContext } from 'react';
import { themePalettes, type Palette } from './palettes';

export const ThemeContext = createContext<Palette>(themePalettes.light);

/** Companies name their own themes; all but "light" are dark. */
export const isDarkTheme = (theme?: string) => Boolean(theme) && theme !== 'light';

/** The colours of the theme in force. */
export const useTheme = () => useContext(ThemeContext);
