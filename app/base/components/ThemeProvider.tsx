import type { ReactNode } from 'react';
import { useSelector } from 'react-redux';
import { ThemeContext, isDarkTheme, themePalettes } from '../../contants/styles';
import { getTheme } from '../../session/selectors';

export function ThemeProvider({ children }: { children?: ReactNode }) {
  const isDark = isDarkTheme(useSelector(getTheme));
  return <ThemeContext value={isDark ? themePalettes.dark : themePalettes.light}>{children}</ThemeContext>;
}
