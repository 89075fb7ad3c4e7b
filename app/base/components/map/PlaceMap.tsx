import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { isDarkTheme } from '../../../contants/styles';
import { MapMarker, MapView, type MapViewProps } from '../../../platform/maps/mapView';
import type { Position } from '../../../platform/maps/position';
import { getTheme } from '../../../session/selectors';

export { prepareGround } from '../../../platform/maps/mapView';

interface Props extends Omit<MapViewProps, 'children'> {
  place?: Position | undefined;
  /** Marks the place. Given, as what this draws by itself would be shared with the screens, and so loaded with the first. */
  pin?: ReactElement;
  /** Where the user is. */
  ownPosition?: Position | undefined;
}

/** Looks like the theme unless told otherwise. */
export function PlaceMap({ place, pin, ownPosition, ...map }: Props) {
  const isDark = isDarkTheme(useSelector(getTheme));
  return (
    <MapView isDark={isDark} {...map}>
      {place && pin && <MapMarker position={place} anchor="bottom">{pin}</MapMarker>}
      {ownPosition && <MapMarker position={ownPosition} anchor="centre"><View style={styles.self} /></MapMarker>}
    </MapView>
  );
}

const styles = StyleSheet.create({
  self: {
    width: 20, height: 20, borderRadius: 10, borderWidth: 3, borderColor: '#fff', backgroundColor: '#1a73e8',
    boxShadow: '0 0 0 8px rgba(26, 115, 232, 0.18), 0 1px 4px rgba(0, 0, 0, 0.4)',
  },
});
