import { StatusBar, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { BackHeader } from '../../base/components/screens/BackHeader';
import { ScreenFrame } from '../../base/components/screens/barRoom';
import { ImageBackGround } from '../../base/components/screens/ImageBackGround';
import type { RootState } from '../../base/types';
import { isTablet } from '../../platform/app';
import { getMeId } from '../../session/selectors';
import type { ScreenProps } from '../../shell/navigation/types';
import { appLinkSelectors } from '../selectors';
import { AppGrid } from './AppGrid';

/** The mini apps below one of them. */
export function ListApp({ navigation, route }: ScreenProps<'ListApp'>) {
  const { header, appId } = route.params;
  const appIds = useSelector((state: RootState) => appLinkSelectors.getAppItemIds(state, getMeId(state) ?? '', appId));
  return (
    <ImageBackGround>
      <StatusBar barStyle="light-content" />
      <ScreenFrame style={styles.screen}>
        <BackHeader
          navigationApp={navigation}
          text={header.replace('\n', ' ')}
          colorText="#fff"
          sizeIcon={25}
          styleHeader={styles.bar}
          styleTouchOCT={styles.arrow}
        />
        <AppGrid appIds={appIds} navigation={navigation} textStyle={styles.label} />
      </ScreenFrame>
    </ImageBackGround>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  bar: { height: isTablet ? 80 : 60 },
  arrow: { paddingHorizontal: 20 },
  label: { color: '#000', fontSize: 16 },
});
