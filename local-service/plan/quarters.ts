/*
 * Cuts the land between main roads into lanes and blocks, and fills blocks with the outlines of
 * buildings. divide gives the blocks, and the caller chooses for each whether buildHouses or
 * buildWings builds on it. Both work in plain metres east and north, with small helpers that swap
 * the axes so that one piece of code serves both directions. The passed Random decides the layout,
 * so the order of draws matters.
 */
import type { Random } from '../sample/random';
import type { Spot } from './ground';
import { between, inset, middleOf, type Area, type Box, type Line } from './shapes';

/** Half the widths of what separates blocks. */
const LANE = 6;
const MAIN_ROAD = 15;

export interface Quarter {
  lanes: Line[];
  blocks: Box[];
}

/** Lanes run through a quarter one way, and shorter ones join them here and there. */
export function divide(quarter: Box, random: Random, laneGap: number): Quarter {
  const isUpright = random.chance(0.5);
  const [start, end, from, to] = isUpright
    ? [quarter.west, quarter.east, quarter.south, quarter.north]
    : [quarter.south, quarter.north, quarter.west, quarter.east];
  const at = (across: number, along: number): Spot => (isUpright ? [across, along] : [along, across]);
  const strips = cuts(start, end, laneGap, random);
  // The first and last cut are the quarter's own edges, where main roads run already, so they get
  // no lane.
  const lanes: Line[] = strips.slice(1, -1).map((across) => ({ kind: 'lane', spots: between(at(across, from), at(across, to)) }));
  const blocks: Box[] = [];
  strips.slice(1).forEach((right, index) => {
    const left = strips[index]!;
    const joints = cuts(from, to, laneGap * 1.9, random);
    joints.slice(1, -1).forEach((along) => lanes.push({ kind: 'lane', spots: between(at(left, along), at(right, along)) }));
    joints.slice(1).forEach((far, joint) => {
      const [[west, south], [east, north]] = [at(left + LANE, joints[joint]! + LANE), at(right - LANE, far - LANE)];
      // LANE is taken off every side, but along the quarter's edge the wider main road needs 15
      // metres, so the tighter of the two limits counts.
      const inner = inset(quarter, MAIN_ROAD);
      blocks.push({
        west: Math.max(west, inner.west),
        south: Math.max(south, inner.south),
        east: Math.min(east, inner.east),
        north: Math.min(north, inner.north),
      });
    });
  });
  return { lanes, blocks };
}

function cuts(from: number, to: number, gap: number, random: Random): number[] {
  const count = Math.max(1, Math.round((to - from) / gap));
  const size = (to - from) / count;
  // Inner cuts move by at most 0.17 of a piece, so they stay in order and at least 0.66 apart. 500
  // metres with a gap of 105 make 5 pieces of 100, with cuts up to 17 metres off.
  return Array.from({ length: count + 1 }, (_, index) =>
    index === 0 || index === count ? from + index * size : from + (index + (random.next() - 0.5) * 0.34) * size,
  );
}

/** Two rows of houses, back to back, each facing its lane. */
export function buildHouses(block: Box, random: Random, density: number): Area {
  const { west, south, east, north } = block;
  const isWide = east - west > north - south;
  const [length, depth] = isWide ? [east - west, north - south] : [north - south, east - west];
  const at = (along: number, across: number): Spot => (isWide ? [west + along, south + across] : [west + across, south + along]);
  const rings: Spot[][] = [];
  for (const isFarRow of [false, true]) {
    for (let along = random.between(3, 9); along < length - 12; ) {
      const end = Math.min(along + random.between(13, 42), length - 3);
      const yard = random.between(2, 5);
      // Less than half the depth keeps the two rows apart: in a block 40 deep a house ends at 19
      // at most, and the far row begins at 21 or later.
      const back = yard + Math.min(depth / 2 - 6, random.between(13, 24));
      const [front, rear] = isFarRow ? [depth - yard, depth - back] : [yard, back];
      // A house left out still uses up its stretch, so a low density leaves gaps.
      if (random.chance(density)) rings.push(closed([at(along, front), at(end, front), at(end, rear), at(along, rear)]));
      along = end + random.between(2, 12);
    }
  }
  return { kind: 'building', rings };
}

/** A wing along each of two sides, as schools, hospitals and offices have. */
export function buildWings(site: Box): Area {
  const [x, y] = middleOf(site);
  const [east, north] = [(site.east - site.west) * 0.36, (site.north - site.south) * 0.36];
  const depth = Math.min(east, north) * 0.55;
  const corner: Spot[] = [[x - east, y - north], [x - east, y + north], [x + east, y + north], [x + east, y + north - depth]];
  return { kind: 'building', rings: [closed([...corner, [x - east + depth, y + north - depth], [x - east + depth, y - north]])] };
}

const closed = (ring: Spot[]): Spot[] => [...ring, ring[0]!];
