import { useEffect, useState } from 'react';
import { Polygon, Polyline } from 'react-native-maps';
import { log } from '../../log';
import type { Ground } from './GroundNote';
import { LINES, looks, type AreaKind, type LineKind } from './looks';
import { fetchPlan, type GeoPlan } from './plan';

const WIDTHS: Record<LineKind, number> = { lane: 2, street: 3, avenue: 5, highway: 6 };
const toPlace = ([longitude, latitude]: [number, number]) => ({ latitude, longitude });

/** The plan as shapes of the phone's own map, without the thousands of buildings. */
export function NativePlan({ url, isDark, onGround }: { url: string; isDark: boolean; onGround: (ground: Ground) => void }) {
  const [plan, setPlan] = useState<GeoPlan>();
  useEffect(() => void fetchPlan(url).then(
    (fetched) => {
      setPlan(fetched);
      onGround('there');
    },
    (error: unknown) => {
      log.warn('No plan for the map', { error });
      onGround('missing');
    },
  ), [url, onGround]);
  const look = looks[isDark ? 'dark' : 'light'];
  return plan?.features.flatMap(({ properties, geometry }, index) => {
    if (geometry.type === 'MultiPolygon' && properties.kind !== 'building') {
      const fillColor = look.areas[properties.kind as AreaKind];
      return geometry.coordinates.map(([ring = []], part) => (
        <Polygon key={`${index} ${part}`} coordinates={ring.map(toPlace)} fillColor={fillColor} strokeWidth={0} />
      ));
    }
    const kind = LINES.find((each) => each === properties.kind);
    if (geometry.type !== 'LineString' || !kind) return [];
    const { fill } = look.lines[kind];
    return <Polyline key={index} coordinates={geometry.coordinates.map(toPlace)} strokeColor={fill} strokeWidth={WIDTHS[kind]} />;
  });
}
