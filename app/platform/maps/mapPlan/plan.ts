import { sendRequest } from '../../http';
import type { AreaKind, LineKind, PlaceKind } from './looks';

type Coordinates = [longitude: number, latitude: number];

/** The part of GeoJSON that plans use. */
type Feature =
  | { properties: { kind: AreaKind }; geometry: { type: 'MultiPolygon'; coordinates: Coordinates[][][] } }
  | { properties: { kind: LineKind | 'stream' | 'border'; name?: string }; geometry: { type: 'LineString'; coordinates: Coordinates[] } }
  | { properties: { kind: PlaceKind | 'ward'; name: string }; geometry: { type: 'Point'; coordinates: Coordinates } };

export interface GeoPlan {
  features: Feature[];
}

/** A line or an outline on the flat world, which is one unit wide: x and y in turn. */
export interface Shape {
  points: Float64Array;
  west: number;
  north: number;
  east: number;
  south: number;
}

export interface Plan {
  areas: Map<AreaKind, Shape[]>;
  lines: Map<LineKind | 'border', Shape[]>;
  /** Lines with their names, the widest road first; those of waters have no road. */
  names: { kind: LineKind | 'stream'; name: string; shape: Shape }[];
  places: { kind: PlaceKind | 'ward'; name: string; x: number; y: number }[];
}

/** Once for each address; after a failure the next map tries again. */
function once<Loaded>(load: (url: string) => Promise<Loaded>) {
  const loads = new Map<string, Promise<Loaded>>();
  return (url: string) => {
    const known = loads.get(url);
    if (known) return known;
    const loading = load(url);
    loads.set(url, loading);
    loading.catch(() => loads.delete(url));
    return loading;
  };
}

async function requestPlan(url: string): Promise<GeoPlan> {
  const { status, body } = await sendRequest({ method: 'GET', url });
  if (status !== 200) throw new Error(`The service of plans answers ${status}`);
  return JSON.parse(body);
}

export const fetchPlan = once(requestPlan);
export const loadPlan = once(async (url) => readPlan(await requestPlan(url)));

const ROADS = ['highway', 'avenue', 'street', 'lane'];

function readPlan({ features }: GeoPlan): Plan {
  const plan: Plan = { areas: new Map(), lines: new Map(), names: [], places: [] };
  for (const { properties, geometry } of features) {
    if (geometry.type === 'MultiPolygon') {
      add(plan.areas, properties.kind as AreaKind, geometry.coordinates.flat().map(shapeOf));
    } else if (geometry.type === 'LineString') {
      const { kind, name } = properties as { kind: LineKind | 'stream' | 'border'; name?: string };
      const shape = shapeOf(geometry.coordinates);
      if (kind !== 'stream') add(plan.lines, kind, [shape]);
      if (kind !== 'border' && name) plan.names.push({ kind, name, shape });
    } else {
      const { kind, name } = properties as { kind: PlaceKind | 'ward'; name: string };
      plan.places.push({ kind, name, x: eastOf(geometry.coordinates), y: southOf(geometry.coordinates) });
    }
  }
  plan.names.sort((one, other) => ROADS.indexOf(one.kind) - ROADS.indexOf(other.kind));
  return plan;
}

function add<Kind>(shapes: Map<Kind, Shape[]>, kind: Kind, more: Shape[]) {
  const known = shapes.get(kind);
  if (known) known.push(...more);
  else shapes.set(kind, more);
}

function shapeOf(coordinates: Coordinates[]): Shape {
  const points = new Float64Array(coordinates.length * 2);
  let [west, north, east, south] = [1, 1, 0, 0];
  for (let index = 0; index < coordinates.length; index++) {
    const x = eastOf(coordinates[index]!);
    const y = southOf(coordinates[index]!);
    points[index * 2] = x;
    points[index * 2 + 1] = y;
    if (x < west) west = x;
    if (x > east) east = x;
    if (y < north) north = y;
    if (y > south) south = y;
  }
  return { points, west, north, east, south };
}

// The projection that all web maps share.
export const eastOf = (place: Coordinates) => place[0] / 360 + 0.5;
export const southOf = (place: Coordinates) => 0.5 - Math.atanh(Math.sin((place[1] * Math.PI) / 180)) / (2 * Math.PI);
