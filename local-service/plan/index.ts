/*
 * Turns the town's areas, lines and points into one GeoJSON text on the first call and hands out
 * that same text afterwards.
 */
import { toCoordinates, type Spot } from './ground';
import { town } from './town';

const feature = (type: string, properties: object, coordinates: unknown) => ({ type: 'Feature', properties, geometry: { type, coordinates } });
const along = (spots: Spot[]) => spots.map(toCoordinates);

/** The town as GeoJSON, written once. */
let written: string | undefined;
/**
 * Each ring becomes a polygon of its own, since a second ring within one polygon would be a hole.
 */
export const townPlan = () =>
  (written ??= JSON.stringify({
    type: 'FeatureCollection',
    features: [
      ...town.areas.map(({ kind, rings }) => feature('MultiPolygon', { kind }, rings.map((ring) => [along(ring)]))),
      ...town.lines.map(({ kind, name, spots }) => feature('LineString', { kind, name }, along(spots))),
      ...town.points.map(({ kind, name, spot }) => feature('Point', { kind, name }, toCoordinates(spot))),
    ],
  }));
