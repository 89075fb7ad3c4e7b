import { StatusBar, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { BackHeader, ImageBackGround } from '../../base/components';
import { isTablet } from '../../platform/app';
import type { ScreenProps } from '../../shell/navigation/types';
import { NewsTabPage } from './NewsTabPage';

export function NewsScreen({ navigation, route }: ScreenProps<'NewsScreen'>) {
  return (
    <ImageBackGround>
      <StatusBar barStyle="light-content" />
      <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
        <BackHeader navigationApp={navigation} text="Điểm tin COVID-19" colorText="#fff" styleHeader={isTablet && styles.high} styleTouchOCT={styles.arrow} />
        <NewsTabPage showHeader={false} first={route.params?.id} />
      </SafeAreaView>
    </ImageBackGround>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  high: { height: 80 },
  arrow: { paddingHorizontal: 20 },
});
