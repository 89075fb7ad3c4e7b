import { toCoordinates, type Spot } from './ground';
import { buildTown } from './town';

export const townShapes = buildTown();
const { areas, lines, points } = townShapes;

const feature = (type: string, properties: object, coordinates: unknown) => ({ type: 'Feature', properties, geometry: { type, coordinates } });
const along = (spots: Spot[]) => spots.map(toCoordinates);

/** The town as GeoJSON, the lowest first. */
export const townPlan = {
  type: 'FeatureCollection',
  features: [
    ...areas.map(({ kind, rings }) => feature('MultiPolygon', { kind }, rings.map((ring) => [along(ring)]))),
    ...lines.map(({ kind, name, spots }) => feature('LineString', { kind, name }, along(spots))),
    ...points.map(({ kind, name, spot }) => feature('Point', { kind, name }, toCoordinates(spot))),
  ],
};
