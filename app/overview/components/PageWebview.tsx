import { useEffect, useEffectEvent, useRef } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector, useStore } from 'react-redux';
import { useOwnPosition } from '../../base/components/map/useOwnPosition';
import { BackHeader } from '../../base/components/screens/BackHeader';
import { ScreenFrame } from '../../base/components/screens/barRoom';
import { PageView } from '../../base/components/screens/PageView';
import { useBackKey } from '../../base/components/screens/useBackKey';
import { AppText } from '../../base/components/texts/AppText';
import type { RootState } from '../../base/types';
import { useTheme } from '../../contants/styles';
import type { WebViewHandle } from '../../platform/webViews/webView';
import { updateAppIdSelected, updateSearchKeyWebAppSelected } from '../../session/actions';
import { getAppIdSelected, getSearchKeyWebAppSelected, getTokenSSO } from '../../session/selectors';
import { settings } from '../../settings';
import { nameApp } from '../../settings/editions';
import type { ScreenProps } from '../../shell/navigation/types';
import { isUnder, sharedDomain, signInScript } from '../ssoCookie';

const [colour, ground] = nameApp === 'congdangulve' ? ['#3f51b5', '#fff'] : ['#fff', '#072f5b'];

/** A web app of others, which may learn who and where the user is. */
export function PageWebview({ navigation, route }: ScreenProps<'PageWebview'>) {
  const { uri, header = '', tokenSSO: needsCookie, appId } = route.params;
  const { backGroundTab, titleColor } = useTheme();
  const view = useRef<WebViewHandle>(null);
  const page = useRef({ url: uri, canGoBack: false });
  const signedIn = useRef(new Set<string>());
  const position = useOwnPosition(uri.includes('{location}'));
  const url = position ? uri.replace('{location}', `${position.latitude},${position.longitude}`) : uri;
  const store = useStore<RootState>();
  useSelectedApp(appId);
  useSearchWords((words) => uri !== '#' && view.current?.postMessage(words));

  useBackKey(() => {
    const { url: shown, canGoBack } = page.current;
    if (canGoBack && shown.startsWith(settings.partnerSite)) view.current?.goBack();
    else navigation.goBack();
  });
  /** Only pages of the site that was asked for learn who is signed in, wherever its links lead. */
  const signIn = (shown: string) => {
    const [token, domain] = [getTokenSSO(store.getState()), sharedDomain(uri)];
    const [path = ''] = shown.split(/[?#]/);
    // A site that refuses the token takes the cookie away again: its page would load for ever.
    if (!token || !domain || !isUnder(domain, shown) || signedIn.current.has(path)) return undefined;
    signedIn.current.add(path);
    return signInScript(token, domain);
  };

  return (
    <ScreenFrame style={[styles.screen, { backgroundColor: ground }]}>
      <StatusBar barStyle="light-content" />
      <BackHeader navigationApp={navigation} text={header} colorText={colour} styleHeader={styles.bar} />
      {uri === '#' ? (
        <View style={[styles.notice, { backgroundColor: backGroundTab }]}>
          <AppText
            text="Yêu cầu truy cập tính năng này đã được chuyển tới quản trị. Vui lòng thử lại sau."
            style={[styles.noticeText, { color: titleColor }]}
          />
        </View>
      ) : (
        <PageView
          ref={view}
          uri={url}
          title={header || 'Trang web'}
          script={needsCookie ? signIn : undefined}
          onNavigation={(next) => void (page.current = next)}
          onError={() => signedIn.current.clear()}
          onEnd={() => signedIn.current.clear()}
        />
      )}
    </ScreenFrame>
  );
}

/** While its page is open, an app is the selected one; afterwards the one before it is again. */
function useSelectedApp(appId: string | undefined) {
  const dispatch = useDispatch();
  const store = useStore<RootState>();
  useEffect(() => {
    const before = getAppIdSelected(store.getState());
    const select = (id: string | undefined) => requestAnimationFrame(() => {
      dispatch(updateAppIdSelected(id));
      dispatch(updateSearchKeyWebAppSelected());
    });
    select(appId);
    return () => void select(before);
  }, [dispatch, store, appId]);
}

/** Hands on what the user asks the page in front to search for. */
function useSearchWords(onWords: (words: string) => void) {
  const words = useSelector(getSearchKeyWebAppSelected);
  const tell = useEffectEvent(onWords);
  useEffect(() => {
    if (words) tell(words);
  }, [words]);
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  bar: { height: 56 },
  notice: { flex: 1, justifyContent: 'center', padding: 24 },
  noticeText: { fontSize: 18, lineHeight: 26, textAlign: 'center' },
});
