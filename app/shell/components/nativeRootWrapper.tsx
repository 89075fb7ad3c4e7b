import type { ComponentType } from 'react';
import { PaperProvider } from 'react-native-paper';
import { Provider } from 'react-redux';
import { ThemeProvider } from '../../base/components/ThemeProvider';
import { store } from '../../store/store';
import { LanguageProvider } from './LanguageProvider';
import { translationMessages } from './translationMessages';

/** Makes a root that the host shows in a window of its own, with the initial properties that it gives. */
export const nativeRootWrapper = <Props extends object>(Component: ComponentType<Props>): ComponentType<Props> =>
  function NativeRoot(props) {
    return (
      <PaperProvider>
        <Provider store={store}>
          <LanguageProvider messages={translationMessages}>
            <ThemeProvider>
              <Component {...props} />
            </ThemeProvider>
          </LanguageProvider>
        </Provider>
      </PaperProvider>
    );
  };
