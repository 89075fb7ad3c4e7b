import { createContext, useContext } from 'react';
import { DEFAULT_LOCALE } from '../../constants';

export interface Locale {
  locale: string;
  /** Texts of the locale by id. */
  messages: Record<string, string>;
}

export const LocaleContext = createContext<Locale>({ locale: DEFAULT_LOCALE, messages: {} });

/** The locale that texts, dates and numbers are written in here. */
export const useLocale = () => useContext(LocaleContext);
