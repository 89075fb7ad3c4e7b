import { Children, useMemo, type ReactElement } from 'react';
import { useSelector } from 'react-redux';
import { LocaleContext } from '../../base/components/texts/locale';
import { DEFAULT_LOCALE } from '../../base/constants';
import { getLanguage } from '../../corona/selectors';

interface Props {
  messages: Record<string, Record<string, string>>;
  children: ReactElement;
}

/** A change of the language builds everything below anew. */
export function LanguageProvider({ messages, children }: Props) {
  const locale = useSelector(getLanguage) ?? DEFAULT_LOCALE;
  const value = useMemo(() => ({ locale, messages: messages[locale] ?? {} }), [locale, messages]);
  return (
    <LocaleContext key={locale} value={value}>
      {Children.only(children)}
    </LocaleContext>
  );
}
