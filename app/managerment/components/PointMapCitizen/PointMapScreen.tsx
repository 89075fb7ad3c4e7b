import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ActivityIndicator, StatusBar, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { TextButton } from '../../../base/components/buttons/TextButton';
import { useQuestion } from '../../../base/components/loading/useQuestion';
import { MapButton, PlaceMap } from '../../../base/components/map';
import { useOwnPosition } from '../../../base/components/map/useOwnPosition';
import { BackHeader } from '../../../base/components/screens/BackHeader';
import { memberOf } from '../../../base/memberOf';
import type { Id, RootState, StoreAction } from '../../../base/types';
import { EntryMapCarousel } from '../../../citizen/components/feedback/EntryMapCarousel';
import { isDarkTheme, tolm_blue, useTheme } from '../../../contants/styles';
import { hasEntrySelector } from '../../../feed/selectors';
import { showToast } from '../../../platform/layers/toast';
import type { MapHandle, MapRegion } from '../../../platform/maps/mapView';
import type { Position } from '../../../platform/maps/position';
import { getHeadingColor, getTheme } from '../../../session/selectors';
import { settings } from '../../../settings';
import { positionMap } from '../../../settings/editions';
import type { ScreenProps } from '../../../shell/navigation/types';
import { mapPointUi } from '../../actions';
import { MapLookChooser } from './MapLookChooser';
import { cornersOf, textOf, usePointSymbols, usePointTypes } from './points';
import { PointTypeFilter } from './PointTypeFilter';
import { SearchMapScreen } from './SearchMapScreen';

/** Less than a finger moves the map, in degrees. */
const STILL = 0.0001;
const isAtStart = ({ latitude, longitude }: Position) =>
  Math.abs(latitude - positionMap.latitude) < STILL && Math.abs(longitude - positionMap.longitude) < STILL;

/** Pharmacies, clinics and the like on a map, with a card for each. The map and the cards lead each other. */
export function PointMapScreen({ navigation, route }: ScreenProps<'PointMapScreen' | 'SearchMapScreen'>) {
  const groupId = route.params?.groupId ?? settings.mapGroupId;
  const types = usePointTypes(groupId);
  const symbols = usePointSymbols();
  const cardIds = useSelector((state: RootState) => hasEntrySelector.getItemIds(state, groupId));
  const theme = useSelector(getTheme);
  const color = useSelector(getHeadingColor);
  const { backGroundHeaderApp } = useTheme();

  const map = useRef<MapHandle>(null);
  const region = useRef<MapRegion>(undefined);
  const ownPosition = useOwnPosition();
  const [isDark, setDark] = useState(isDarkTheme(theme));
  const [chosenId, setChosenId] = useState<Id>();
  const [unwanted, setUnwanted] = useState<ReadonlySet<string>>(new Set());
  /** What the last filter asked for, as long as the map shows just that. */
  const filtered = useRef<string>(undefined);
  const [isFiltering, setFiltering] = useState(false);
  const [isSearching, setSearching] = useState(route.name === 'SearchMapScreen');

  const goHere = useEffectEvent((position: Position) => {
    // Who has begun to look around stays there.
    if (region.current && isAtStart(region.current)) map.current?.moveTo(position);
  });
  useEffect(() => void (ownPosition && goHere(ownPosition)), [ownPosition]);

  const { ask, isAsking, isLost } = useQuestion();
  useEffect(() => {
    if (!isLost) return;
    filtered.current = undefined;
    showToast('Không tải được địa điểm.', { at: 'top' });
  }, [isLost]);
  const allTypes = types.join(';');
  const add = (intent: StoreAction) => {
    filtered.current = undefined;
    ask(intent);
  };
  const applyFilter = () => {
    setFiltering(false);
    const wanted = [types.filter((type) => !unwanted.has(type)).join(';'), ...cornersOf(region.current)] as const;
    if (String(wanted) === filtered.current) return;
    filtered.current = String(wanted);
    ask(mapPointUi.getMapPointFilter(...wanted));
  };
  const glideTo = (id: Id) => {
    const symbol = symbols.find((one) => one.id === id);
    if (symbol) map.current?.glideTo(symbol);
  };
  const pressSymbol = (id: Id) => {
    glideTo(id);
    if (cardIds.has(id)) setChosenId(id);
  };
  const settleOnCard = (id: Id) => {
    // The first card that somebody looks at leaves the map where they wanted it.
    if (chosenId !== undefined) glideTo(id);
    setChosenId(id);
  };

  return (
    <SafeAreaView style={styles.screen}>
      <StatusBar barStyle="light-content" />
      <BackHeader navigationApp={navigation} text={memberOf(settings.mapTitles, groupId) ?? 'Tìm kiếm cơ sở y tế'} colorText="#fff" />
      <View style={styles.map}>
        <PlaceMap
          ref={map}
          title="Bản đồ"
          initialRegion={{ ...positionMap, ...ownPosition }}
          isDark={isDark}
          symbols={symbols}
          chosenSymbol={chosenId}
          onSymbol={pressSymbol}
          ownPosition={ownPosition}
          onMove={(shown) => (region.current = shown)}
        />
        <View style={styles.tools}>
          <MapButton icon="options" label="Bộ lọc" onPress={() => setFiltering(true)} />
          <TextButton
            text="Hiển thị nội dung tại vùng này"
            fill={backGroundHeaderApp}
            color={color}
            onPress={() => add(mapPointUi.getMapTipPoint(allTypes, ...cornersOf(region.current)))}
            style={styles.area}
          />
          <MapButton icon="search" label="Tìm địa điểm" onPress={() => setSearching(true)} />
        </View>
        {isAsking && <ActivityIndicator accessibilityLabel="Đang tải" color={color} style={[styles.asking, { backgroundColor: backGroundHeaderApp }]} />}
        <View style={styles.cards}>
          <EntryMapCarousel groupId={groupId} type="feedback" index={Math.max(0, [...cardIds].indexOf(chosenId ?? ''))} getIndexNews={settleOnCard} />
        </View>
        <MapLookChooser isDark={isDark} onChange={setDark} style={styles.look} />
      </View>
      {isFiltering && (
        <PointTypeFilter
          types={types}
          unwanted={unwanted}
          onChange={setUnwanted}
          onClose={() => setFiltering(false)}
          onApply={applyFilter}
        />
      )}
      {isSearching && (
        <SearchMapScreen
          listType={allTypes}
          onBackSearch={() => setSearching(false)}
          onClickSearch={(place) => {
            setSearching(false);
            add(mapPointUi.getPointSearch(allTypes, textOf(place), ''));
            map.current?.moveTo(place);
            setChosenId(place.id);
          }}
        />
      )}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: tolm_blue },
  map: { flex: 1, borderTopLeftRadius: 15, borderTopRightRadius: 15, overflow: 'hidden' },
  tools: { position: 'absolute', top: 12, left: 12, right: 12, flexDirection: 'row', justifyContent: 'space-between', gap: 8, pointerEvents: 'box-none' },
  area: { flexShrink: 1, boxShadow: '0 1px 5px rgba(0, 0, 0, 0.35)' },
  asking: { position: 'absolute', top: 68, alignSelf: 'center', padding: 6, borderRadius: 16, boxShadow: '0 1px 5px rgba(0, 0, 0, 0.35)' },
  cards: { position: 'absolute', left: 0, right: 0, bottom: 15, pointerEvents: 'box-none' },
  look: { position: 'absolute', left: 12, bottom: 200 },
});
