/*
 * Holds the shapes that the plan is made of, and the arithmetic on them. Boxes serve for planning;
 * between, ringOf and oval turn them into lists of spots. Rings end on the spot where they began,
 * as GeoJSON wants.
 */
import type { Spot } from './ground';

export type AreaKind = 'water' | 'field' | 'wood' | 'park' | 'school' | 'health' | 'public' | 'building';
export type LineKind = 'highway' | 'avenue' | 'street' | 'lane' | 'border' | 'stream';
export type PointKind = 'ward' | 'park' | 'school' | 'health' | 'market' | 'office' | 'bus' | 'temple' | 'bridge';

export interface Area {
  kind: AreaKind;
  rings: Spot[][];
}
export interface Line {
  kind: LineKind;
  name?: string;
  spots: Spot[];
}
export interface Point {
  kind: PointKind;
  name: string;
  spot: Spot;
}

/** From one corner to the opposite one. */
export interface Box {
  west: number;
  south: number;
  east: number;
  north: number;
}

const STEP = 90;

/** The land bends lines, so they need spots on the way. */
export function between([east, north]: Spot, [toEast, toNorth]: Spot, step = STEP): Spot[] {
  // Rounded up, so no piece is longer than the step: 200 metres make 3 pieces and 4 spots. Two
  // equal spots still make one piece, which avoids a division by zero.
  const steps = Math.max(1, Math.ceil(Math.hypot(toEast - east, toNorth - north) / step));
  return Array.from({ length: steps + 1 }, (_, index) => [
    east + ((toEast - east) * index) / steps,
    north + ((toNorth - north) * index) / steps,
  ]);
}

export function ringOf({ west, south, east, north }: Box, step?: number): Spot[] {
  const corners: Spot[] = [[west, south], [east, south], [east, north], [west, north]];
  // Each side drops its last spot, because the next side starts with it.
  const sides = corners.flatMap((corner, index) => between(corner, corners[(index + 1) % 4]!, step).slice(0, -1));
  return [...sides, corners[0]!];
}

export const middleOf = ({ west, south, east, north }: Box): Spot => [(west + east) / 2, (south + north) / 2];

/**
 * West and south edges belong to the box, east and north ones don't, so neighbours never both hold
 * a spot on their shared edge.
 */
export const holds = ({ west, south, east, north }: Box, [x, y]: Spot) => x >= west && x < east && y >= south && y < north;

/**
 * A negative number widens the box.
 */
export const inset = ({ west, south, east, north }: Box, by: number): Box => ({
  west: west + by,
  south: south + by,
  east: east - by,
  north: north - by,
});

export function oval([x, y]: Spot, width: number, height: number): Spot[] {
  return Array.from({ length: 29 }, (_, step) => {
    const angle = (step / 28) * 2 * Math.PI;
    // Not quite round, as shores are.
    const reach = 1 + 0.09 * Math.sin(3 * angle) + 0.05 * Math.cos(5 * angle);
    return [x + (width / 2) * reach * Math.cos(angle), y + (height / 2) * reach * Math.sin(angle)];
  });
}
