import { useEffect } from 'react';
import { StatusBar, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useDispatch } from 'react-redux';
import { BackHeader, ImageBackGround } from '../../base/components';
import { isTablet } from '../../platform/app';
import { lifecycle } from '../../session/actions';
import type { ScreenProps } from '../../shell/navigation/types';
import { NewsTabs } from './NewsTabs';

export function NewsScreen({ navigation, route }: ScreenProps<'NewsScreen'>) {
  const dispatch = useDispatch();
  // Not as soon as an article covers the list: whoever comes back from it goes on reading where they were.
  useEffect(() => () => void dispatch(lifecycle.changeTab({ tab: 'homeApp', count: 12 })), [dispatch]);
  return (
    <ImageBackGround>
      <StatusBar barStyle="light-content" />
      <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
        <BackHeader navigationApp={navigation} text="Điểm tin COVID-19" colorText="#fff" styleHeader={isTablet && styles.high} styleTouchOCT={styles.arrow} />
        <NewsTabs first={route.params?.id} />
      </SafeAreaView>
    </ImageBackGround>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  high: { height: 80 },
  arrow: { paddingHorizontal: 20 },
});
