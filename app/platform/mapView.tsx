import { useImperativeHandle, useRef, type ReactElement, type ReactNode, type Ref } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import PhoneMap, { Marker, UrlTile } from 'react-native-maps';
import { settings } from '../settings';
import { MapCredit } from './mapPlan/MapCredit';
import { NativePlan } from './mapPlan/NativePlan';
import type { Position } from './position';

/** The middle of what a map shows, and how far that reaches, in degrees. */
export interface MapRegion extends Position {
  latitudeDelta: number;
  longitudeDelta: number;
}

export interface MapHandle {
  /** At once: a place picked on the way there would be neither. */
  moveTo(position: Position): void;
}

export interface MapViewProps {
  ref?: Ref<MapHandle>;
  /** Says to screen readers what the map is for. */
  title: string;
  initialRegion: MapRegion;
  isDark?: boolean;
  /** Takes the keys as soon as it is there. */
  autoFocus?: boolean;
  /** Told all the while the map moves, whoever moves it. */
  onMove?: (region: MapRegion) => void;
  /** Markers. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

export interface MapMarkerProps {
  position: Position;
  /** Which part of the drawing stands on the position. */
  anchor: 'bottom' | 'centre';
  children: ReactElement;
}

/** A map of what the settings name. */
export function MapView({ ref, title, initialRegion, isDark = false, onMove, children, style }: MapViewProps) {
  const map = useRef<PhoneMap>(null);
  useImperativeHandle(ref, () => ({ moveTo: (position) => map.current?.animateCamera({ center: position }, { duration: 1 }) }), []);
  const { tiles, darkTiles, plan } = settings.map;
  return (
    <>
      <PhoneMap
        ref={map}
        accessibilityLabel={title}
        initialRegion={initialRegion}
        mapType="none"
        rotateEnabled={false}
        pitchEnabled={false}
        toolbarEnabled={false}
        onRegionChange={onMove}
        onRegionChangeComplete={onMove}
        style={[styles.map, style]}
      >
        {tiles && <UrlTile urlTemplate={(isDark && darkTiles) || tiles} maximumZ={19} />}
        {plan && <NativePlan url={plan} isDark={isDark} />}
        {children}
      </PhoneMap>
      <MapCredit isDark={isDark} />
    </>
  );
}

const anchors = { bottom: { x: 0.5, y: 1 }, centre: { x: 0.5, y: 0.5 } };

export const MapMarker = ({ position, anchor, children }: MapMarkerProps) => (
  <Marker coordinate={position} anchor={anchors[anchor]} tappable={false}>{children}</Marker>
);

const styles = StyleSheet.create({ map: { flex: 1 } });
