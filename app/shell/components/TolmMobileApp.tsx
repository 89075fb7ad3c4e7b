import { PaperProvider } from 'react-native-paper';
import { Provider } from 'react-redux';
import { ThemeProvider } from '../../contants/styles';
import { DEEPLINK } from '../../settings/editions';
import { store } from '../../store/store';
import { MainNavigator } from '../navigation/MainNavigator';
import { LanguageProvider } from './LanguageProvider';
import { translationMessages } from './translationMessages';

/** The main app. Nothing here waits for the stored state: the start screen reads what it needs itself. */
export function TolmMobileApp() {
  return (
    <PaperProvider>
      <Provider store={store}>
        <LanguageProvider messages={translationMessages}>
          <ThemeProvider>
            <MainNavigator uriPrefix={`${DEEPLINK}://`} />
          </ThemeProvider>
        </LanguageProvider>
      </Provider>
    </PaperProvider>
  );
}
