import { useFocusEffect } from '@react-navigation/native';
import { OrderedSet } from 'immutable';
import { useCallback } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, type StyleProp, type TextStyle } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import type { Id, RootState } from '../../base/types';
import { appUiAction } from '../../organisation/actions';
import { isTablet } from '../../platform/app';
import { getCompanyId, getMeId } from '../../session/selectors';
import type { AppNavigation } from '../../shell/navigation/types';
import { appLinkSelectors } from '../selectors';
import { AppTile } from './AppTile';
import { tileSpace } from './tileSpace';

interface Props {
  appIds?: OrderedSet<Id>;
  navigation: AppNavigation;
  textStyle?: StyleProp<TextStyle>;
}

/** Mini apps as tiles. */
export function AppGrid({ appIds = OrderedSet(), navigation, textStyle }: Props) {
  const { width } = useWindowDimensions();
  const count = appIds.size;
  const tablet = { ...styles.tablet, width: count > 3 ? 190 : 250 };
  return (
    <ScrollView showsVerticalScrollIndicator={false} style={styles.sheet} contentContainerStyle={styles.tiles}>
      {appIds.toArray().map((id, index) => (
        <AppTile
          key={id}
          appId={id}
          navigation={navigation}
          textStyle={textStyle}
          styleImage={isTablet ? styles.tabletIcon : styles.icon}
          touchOCTStyle={isTablet ? tablet : [styles.tile, tileSpace(index, count, width)]}
        />
      ))}
    </ScrollView>
  );
}

/** The mini apps at the top of the user's own tree, asked for each time the screen comes to the front. */
export function HomeAppGrid(props: Omit<Props, 'appIds'>) {
  const dispatch = useDispatch();
  const companyId = useSelector(getCompanyId);
  const appIds = useSelector((state: RootState) => appLinkSelectors.getAppItemIds(state, getMeId(state) ?? '', '-1'));
  useFocusEffect(useCallback(() => {
    if (companyId) dispatch(appUiAction.getAppChild(companyId, { isCompany: false }));
  }, [dispatch, companyId]));
  return <AppGrid {...props} appIds={appIds} />;
}

const styles = StyleSheet.create({
  // Names stay legible wherever the picture behind them is dark.
  sheet: { flex: 1, borderTopLeftRadius: 20, borderTopRightRadius: 20, backgroundColor: 'rgba(255,255,255,0.45)' },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', paddingBottom: 24 },
  tile: { marginVertical: 12 },
  icon: { width: 60, height: 60 },
  tablet: { marginVertical: 10, marginHorizontal: 12 },
  tabletIcon: { width: 100, height: 100 },
});
