import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { MapButton, PlaceMap } from '../../../base/components/map';
import type { Id, PersistentMap } from '../../../base/types';
import { showToast } from '../../../platform/layers/toast';
import type { Position } from '../../../platform/maps/position';
import { getMeId } from '../../../session/selectors';
import { settings } from '../../../settings';
import { groupIdGopY, positionMap } from '../../../settings/editions';
import type { AppNavigation } from '../../../shell/navigation/types';
import { feedbackPointUiAction, mapPointUi } from '../../actions';
import { feedbackPointSelectors } from '../../selectors';
import type { FeedbackPointRecord } from '../../types';
import { feedbackPointIcon, pointStates, URGENT } from './feedbackPointIcons';
import { MapEntryCard } from './MapEntryCard';
import { StateCounts } from './StateCounts';

const ALL = -1;
const everything = { typeFilter: ALL, levelFilter: ALL, fieldFilter: ALL };
type Filter = typeof everything;

interface Props {
  fullScreen: boolean;
  /** Told of each press on a state or on the urgent ones, before the map follows it. */
  callback?: (id: number) => void;
  onToogleMapState: () => void;
  /** Told which reports a list beside the map should show; -1 means all. */
  onFilterEntry: (filter: { typeId: number; levelId: number; fieldId: number }) => void;
}

/** Citizens' reports where they were made, and how far each has come. */
export function FeedbackPointMap({ fullScreen, callback, onToogleMapState, onFilterEntry }: Props) {
  const dispatch = useDispatch();
  const navigation = useNavigation<AppNavigation>();
  const { width, height } = useWindowDimensions();
  const meId = useSelector(getMeId);
  const held = useSelector(feedbackPointSelectors.getAll);
  const points = useMemo(() => [...held.values()].map((point) => (point as PersistentMap).get('data') as PersistentMap).map(toRecord), [held]);
  const centre = useRef<Position>(positionMap);
  const [filter, setFilter] = useState<Filter>(everything);
  const [entryId, setEntryId] = useState<Id>();

  const ask = (wanted: Filter) => {
    const { latitude, longitude } = centre.current;
    dispatch(
      settings.feedbackPointSample
        ? feedbackPointUiAction.getList(meId)
        : mapPointUi.getMapFeedbackPoint({ latitude, longitude, sourceId: 1, ...wanted }),
    );
    onFilterEntry({ typeId: wanted.typeFilter, levelId: wanted.levelFilter, fieldId: wanted.fieldFilter });
  };
  const start = useEffectEvent(() => {
    dispatch(mapPointUi.getMapFeedbackField());
    ask(filter);
  });
  useEffect(() => start(), []);
  /** One at a time, and none when it is pressed again. */
  const turn = (key: 'typeFilter' | 'levelFilter', id: number) => () => {
    callback?.(id);
    const next = { ...everything, [key]: filter[key] === id ? ALL : id };
    setFilter(next);
    ask(next);
  };

  const symbols = useMemo(() => {
    const fits = (value: number, wanted: number) => wanted === ALL || value === wanted;
    const showsUrgency = filter.typeFilter === ALL || filter.levelFilter === URGENT;
    return points.flatMap((point) => {
      const { Id: id, Latitude: latitude, Longitude: longitude, TrangThaiID, MucDoID } = point;
      if (!latitude || !longitude || !fits(TrangThaiID, filter.typeFilter) || !fits(MucDoID, filter.levelFilter)) return [];
      return { id: String(id), latitude, longitude, picture: feedbackPointIcon(point, showsUrgency) };
    });
  }, [points, filter]);
  const pressSymbol = (id: Id) => {
    const linked = String(points.find((point) => String(point.Id) === id)?.TolmID ?? 0);
    if (linked === '0') showToast('Không có nội dung đi kèm');
    else if (fullScreen) setEntryId(linked);
    else navigation.navigate('FeedDetailScreen', { groupId: groupIdGopY, entryId: linked, groupName: 'Góp ý người dân', type: 'feedback' });
  };

  const isWide = width >= height;
  const isOnMap = fullScreen || isWide;
  const countOf = (fits: (point: FeedbackPointRecord) => boolean) => points.filter(fits).length;
  const state = (id: number, label: string, color: string) => ({
    label, color, count: countOf(({ TrangThaiID }) => TrangThaiID === id), isActive: filter.typeFilter === id, onPress: turn('typeFilter', id),
  });
  const counts = [
    state(pointStates.waiting, 'Chờ tiếp nhận', '#000'),
    state(pointStates.inProgress, 'Đang xử lý', '#FCA83A'),
    state(pointStates.done, 'Đã xử lý', '#3FB9FF'),
    {
      label: isOnMap ? 'Khẩn' : 'Khẩn cấp',
      color: '#FF0000',
      count: countOf(({ MucDoID }) => MucDoID === URGENT),
      isActive: filter.levelFilter === URGENT,
      onPress: turn('levelFilter', URGENT),
    },
  ];
  return (
    <View style={fullScreen ? styles.full : [styles.embedded, !isWide && styles.abovePanel]}>
      <View style={[styles.full, fullScreen && styles.round]}>
        <PlaceMap
          title="Bản đồ phản ánh"
          initialRegion={positionMap}
          symbols={symbols}
          onSymbol={pressSymbol}
          onRest={(region) => {
            centre.current = region;
            ask(filter);
          }}
        />
      </View>
      <MapButton
        icon={fullScreen ? 'contract' : 'expand'}
        label={fullScreen ? 'Thu nhỏ bản đồ' : 'Phóng to bản đồ'}
        onPress={onToogleMapState}
        // In a wide window the column reaches down to it.
        style={[styles.size, { bottom: fullScreen ? 185 : 110, right: isWide ? 115 : 12 }]}
      />
      <View style={isOnMap ? styles.column : styles.panel}><StateCounts counts={counts} place={isOnMap ? 'onMap' : 'below'} /></View>
      {fullScreen && entryId && <MapEntryCard entryId={entryId} onClose={() => setEntryId(undefined)} />}
    </View>
  );
}

const toRecord = (data: PersistentMap) => data.toObject() as unknown as FeedbackPointRecord;

const styles = StyleSheet.create({
  full: { flex: 1 },
  round: { borderRadius: 15, overflow: 'hidden' },
  embedded: { height: 300 },
  // The panel reaches a little below the map.
  abovePanel: { marginBottom: 32 },
  size: { position: 'absolute' },
  column: { position: 'absolute', top: 3, right: 3 },
  panel: { position: 'absolute', left: 15, right: 15, bottom: -20 },
});
