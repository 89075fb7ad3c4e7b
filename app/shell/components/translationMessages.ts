import { DEFAULT_LOCALE } from '../../base/constants';

export const appLocales = ['vi', 'en'] as const;
export type AppLocale = (typeof appLocales)[number];
type Catalogue = Record<string, string>;

const vi: Catalogue = { 'mdq.corona.tintuc.dafuck': '', 'mdq.corona.tintuc.title': '' };
const en: Catalogue = { 'mdq.corona.tintuc.dafuck': '', 'mdq.corona.tintuc.title': '' };

/** A text that a locale leaves empty is shown in the default locale. */
export function formatTranslationMessages(locale: string, messages: Catalogue, defaults: Catalogue = vi): Catalogue {
  if (locale === DEFAULT_LOCALE) return messages;
  return Object.fromEntries(Object.entries(messages).map(([id, text]) => [id, text || (defaults[id] ?? '')]));
}

export const translationMessages: Record<AppLocale, Catalogue> = {
  vi: formatTranslationMessages('vi', vi),
  en: formatTranslationMessages('en', en),
};
