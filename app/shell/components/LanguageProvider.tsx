import { Children, type ReactElement } from 'react';
import { IntlProvider } from 'react-intl';
import { Text } from 'react-native';
import { useSelector } from 'react-redux';
import { DEFAULT_LOCALE } from '../../base/constants';
import { getLanguage } from './language';

interface Props {
  messages: Record<string, Record<string, string>>;
  children: ReactElement;
}

/** A change of the language builds everything below anew. */
export function LanguageProvider({ messages, children }: Props) {
  const locale = useSelector(getLanguage) ?? DEFAULT_LOCALE;
  return (
    <IntlProvider key={locale} locale={locale} defaultLocale={DEFAULT_LOCALE} messages={messages[locale]} textComponent={Text}>
      {Children.only(children)}
    </IntlProvider>
  );
}
