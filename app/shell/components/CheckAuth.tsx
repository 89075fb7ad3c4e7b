import type { NavigationProp } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useDispatch, useSelector } from 'react-redux';
import { persistor } from '../../base/program';
import { storage } from '../../base/storage';
import { editionPictures } from '../../contants/styles';
import { authUi } from '../../session/actions';
import { getCompanyId, getMe, getStatusApp } from '../../session/selectors';
import { accDefault, iconApp, passDefault } from '../../settings/editions';
import type { MainBranches } from '../navigation/MainNavigator';

/** Opens the app for who is signed in; signs in the edition's anonymous citizen where nobody is. */
export function CheckAuth({ navigation }: { navigation: NavigationProp<MainBranches> }) {
  const dispatch = useDispatch();
  const me = useSelector(getMe);
  const companyId = useSelector(getCompanyId);
  const isReady = useSelector(getStatusApp) === 'isLogin' && Boolean(me && companyId);
  const [signsIn, setSignsIn] = useState(false);

  useEffect(() => {
    let isShown = true;
    // Home opens with what was there before, not with empty places for it.
    void persistor.restored.then(() => storage.get('token')).then((token) => {
      if (!isShown) return;
      if (token) return navigation.navigate('App');
      setSignsIn(true);
      dispatch(authUi.doLogin(accDefault, passDefault));
    });
    return () => void (isShown = false);
  }, [dispatch, navigation]);

  // What an earlier run left in state says nothing about this one.
  useEffect(() => {
    if (signsIn && isReady) navigation.navigate('App', { isFirst: true });
  }, [isReady, navigation, signsIn]);

  return (
    <SafeAreaView style={styles.screen}>
      <Image source={editionPictures[iconApp]} accessibilityLabel="Đang mở ứng dụng" style={styles.icon} />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  icon: { width: 100, height: 100 },
});
