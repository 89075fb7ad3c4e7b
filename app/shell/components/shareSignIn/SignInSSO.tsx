import type { NavigationProp } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';
import { ImageButton } from '../../../base/components/buttons/ImageButton';
import { TextButton } from '../../../base/components/buttons/TextButton';
import { LoadingScreen } from '../../../base/components/loading/LoadingScreen';
import { isAndroid } from '../../../platform/app';
import { WebView, type WebViewHandle } from '../../../platform/webViews/webView';
import { authUi } from '../../../session/actions';
import { getStatusApp } from '../../../session/selectors';
import type { SignInRoutes } from '../../navigation/types';
import { parseCookieString } from './parseCookieString';
import { isSsoPage, ssoPage } from './ssoPages';

// The page sets its cookie after it has loaded.
const TELL_COOKIES = 'setTimeout(function () { window.ReactNativeWebView.postMessage(document.cookie); }, 100); true;';

/** Staff sign in on the organisation's own page; its session cookie signs this client in. */
export function SignInSSO({ navigation }: { navigation: NavigationProp<SignInRoutes> }) {
  const dispatch = useDispatch();
  const page = useRef<WebViewHandle>(null);
  const statusApp = useSelector(getStatusApp);
  const [isEntering, setEntering] = useState(false);

  useEffect(() => {
    if (statusApp === 'isLoginSuccess') navigation.navigate('FirstTimeUseLoading');
  }, [navigation, statusApp]);

  const takeCookies = ({ data, url }: { data: string; url: string }) => {
    const session = isSsoPage(url) && parseCookieString(data).get('DruxSSO');
    if (!session) return;
    setEntering(true);
    const { type, payload } = authUi.doLoginByDruxSSO(session);
    dispatch({ type, payload: { ...payload, condition: { fetchIsFinished: () => setEntering(false) } } });
  };

  return (
    <SafeAreaView style={styles.screen}>
      <StatusBar hidden={isAndroid} />
      <View style={styles.bar}>
        <ImageButton icon="arrow-back" label="Quay lại" onPress={() => navigation.goBack()} />
        <TextButton text="Tải lại" color="#fff" onPress={() => page.current?.reload()} />
      </View>
      <WebView
        ref={page}
        source={{ uri: ssoPage }}
        title="Đăng nhập một lần"
        script={TELL_COOKIES}
        onMessage={takeCookies}
        isSecureOnly
      />
      {isEntering && <View style={styles.entering}><LoadingScreen /></View>}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: '#fff' },
  // The page says that all is done.
  entering: { ...StyleSheet.absoluteFill, top: 50 },
  bar: { minHeight: 50, flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', backgroundColor: '#6f92af' },
});
