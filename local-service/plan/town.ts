/*
 * Lays out the whole town in metres east and north of its middle, once, when the module is loaded.
 * Main roads and waters come from fixed tables; the boxes between the roads are divided into lanes
 * and blocks, and each block gets a site from the list, a park or houses. One Random with a fixed
 * seed passes through the countryside first and then through the quarters from the centre
 * outwards. One more draw, or another order, therefore gives a different town after that point.
 */
import { Random } from '../sample/random';
import type { Spot } from './ground';
import { laneNames, wardNames } from './names';
import { buildHouses, buildWings, divide } from './quarters';
import { between, holds, inset, middleOf, oval, ringOf, type Area, type AreaKind, type Box, type Line, type LineKind, type Point, type PointKind } from './shapes';

/**
 * `at` is metres east for a column and metres north for a row. Without a kind the road is a plain
 * street.
 */
type Road = [at: number, name: string, kind?: LineKind];

/** How far the country roads and the river go on. */
const AWAY = 16_000;
const BRIDGE_NORTH = 420;
const BRIDGE_SOUTH = -1650;
/** The canal lies where the row of streets between the river and the park would be. */
const CANAL = -560;
const QUAY = 26;
const EDGE = 2900;

/**
 * These must stay in rising order, as the rows must, because quarters takes each pair of
 * neighbours as the two sides of a box.
 */
const columns: Road[] = [
  [-1330, 'Bờ Sông'],
  [-820, 'Nguyễn Huệ'],
  [-330, 'Hòa Bình'],
  [150, 'Đại lộ Bình An', 'highway'],
  [620, 'Trường Học'],
  [1150, 'Lê Lợi', 'avenue'],
  [1800, 'Quang Trung'],
  [2500, 'Vành Đai Đông', 'avenue'],
];
const rows: Road[] = [
  [-2900, 'Vành Đai Nam', 'avenue'],
  [-2250, 'Lò Gạch'],
  [BRIDGE_SOUTH, 'Đường tỉnh 7', 'highway'],
  [-1100, 'Phú Lộc'],
  [CANAL, 'Hồ Sen'],
  [-80, 'Trần Hưng Đạo', 'avenue'],
  [BRIDGE_NORTH, 'Cách Mạng Tháng Tám', 'highway'],
  [900, 'Hai Bà Trưng'],
  [1480, 'Võ Thị Sáu'],
  [2100, 'Bạch Đằng'],
  [2800, 'Vành Đai Bắc', 'avenue'],
];
/**
 * The edges have to match two neighbouring columns and two neighbouring rows, or quarters would
 * not recognise this box and would build on the park.
 */
const park: Box = { west: 150, south: CANAL, east: 620, north: -80 };
const riverside: Box = { west: -1362, south: -80, east: -1338, north: 900 };

/** Each takes up the block in which its spot lies. */
const sites: [name: string, kind: PointKind, ground: AreaKind, spot: Spot][] = [
  ['Ủy ban nhân dân thị xã', 'office', 'public', [60, 200]],
  ['Trung tâm Hành chính công', 'office', 'public', [-250, 480]],
  ['Bệnh viện thị xã', 'health', 'health', [1040, 230]],
  ['Trạm Y tế Hòa Phú', 'health', 'health', [-700, -250]],
  ['Trạm Y tế Phú Lộc', 'health', 'health', [1300, -900]],
  ['Chợ Phú Lộc', 'market', 'public', [500, -980]],
  ['Chợ Bến Gỗ', 'market', 'public', [-1200, 1250]],
  ['Trường Tiểu học Hồ Sen', 'school', 'school', [740, -420]],
  ['Trường THCS Hòa Phú', 'school', 'school', [-900, 180]],
  ['Trường THPT Bình An', 'school', 'school', [530, 1150]],
  ['Trường Tiểu học Phú Lộc', 'school', 'school', [-150, -1400]],
  ['Trường Mầm non Hoa Sen', 'school', 'school', [1500, 700]],
  ['Bến xe Bình An', 'bus', 'public', [300, -1900]],
  ['Sân vận động', 'park', 'park', [1400, 1150]],
  ['Nhà văn hoá Phú Lộc', 'office', 'public', [880, -1350]],
  ['Chùa Hội Sen', 'temple', 'park', [-600, -880]],
  ['Đình Tân Lộc', 'temple', 'park', [-1050, -1900]],
  ['Công viên Bến Gỗ', 'park', 'park', [-600, 1700]],
];

export interface Ward extends Box {
  name: string;
}

/**
 * Ward edges follow main roads, so these numbers have to move with those in columns and rows.
 */
const wardColumns = [-1330, 150, 1150, 2500];
const wardRows = [-2900, -1100, BRIDGE_NORTH, 2800];
export const wards: Ward[] = wardNames.flatMap((names, row) =>
  names.map((name, column) => ({
    name,
    west: wardColumns[column]!,
    east: wardColumns[column + 1]!,
    south: wardRows[row]!,
    north: wardRows[row + 1]!,
  })),
);

/** Those who live across the river, or between the fields, belong to the ward next to them. */
export function wardAt([east, north]: Spot): string {
  // Zero inside the ward. For a spot at -2000 east and 0 north, Hòa Phú is 670 away and wins;
  // where two are equally near, the earlier one stays.
  const away = (ward: Ward) => Math.hypot(outside(east, ward.west, ward.east), outside(north, ward.south, ward.north));
  return wards.reduce((nearest, ward) => (away(ward) < away(nearest) ? ward : nearest)).name;
}
const outside = (value: number, low: number, high: number) => Math.max(low - value, 0, value - high);

export interface Town {
  areas: Area[];
  lines: Line[];
  points: Point[];
}

/** The same town each time: streets first, then the blocks between them and what stands there. */
function buildTown(): Town {
  const random = new Random(11);
  const areas: Area[] = [...countryside(random), ...waters()];
  const lines: Line[] = [...mainRoads(), ...countryRoads()];
  const points: Point[] = [
    { kind: 'park', name: 'Công viên Hồ Sen', spot: [385, -215] },
    { kind: 'bridge', name: 'Cầu Rạch Sen', spot: [-330, CANAL] },
    { kind: 'bridge', name: 'Cầu Bình An', spot: [-1465, BRIDGE_NORTH] },
    ...wards.map((ward): Point => ({ kind: 'ward', name: ward.name, spot: middleOf(ward) })),
  ];
  // Copied because naming takes names off the front, and the exported list should stay whole. The
  // same goes for the sites below.
  const names = [...laneNames];
  const numbered = new Map<string, number>();
  // Quarters come from the centre outwards, so the lanes there use up the list first. After that a
  // lane counts within the ward of its first spot: the third one in An Thạnh is 'An Thạnh 3'.
  const nameLane = (spot: Spot) => {
    const name = names.shift();
    if (name) return name;
    const ward = wardAt(spot);
    const number = (numbered.get(ward) ?? 0) + 1;
    numbered.set(ward, number);
    return `${ward} ${number}`;
  };

  const sitesLeft = [...sites];
  for (const quarter of quarters()) {
    // Falls from 1 at the centre to 0.37 at 2600 metres. Lanes then lie about 181 metres apart
    // instead of 105, and a house stands with a chance of 0.51 instead of 0.95.
    const density = Math.exp(-((fromCentre(quarter) / 2600) ** 2));
    const { lanes, blocks } = divide(quarter, random, 105 + 120 * (1 - density));
    lines.push(...lanes.map((lane) => ({ ...lane, name: nameLane(lane.spots[0]!) })));
    for (const block of blocks) {
      // A spot may lie in the lane between two blocks.
      const site = sitesLeft.find(([, , , spot]) => holds(inset(block, -7), spot));
      if (site) {
        const [name, kind, ground] = site;
        // Taken off the list, since the widened boxes of two neighbouring blocks overlap and the
        // site would otherwise be built twice.
        sitesLeft.splice(sitesLeft.indexOf(site), 1);
        areas.push({ kind: ground, rings: [ringOf(block)] }, ...(kind === 'park' ? [] : [buildWings(block)]));
        // The marker goes to the middle of the block, which may be some way from the spot in the
        // list.
        points.push({ kind, name, spot: middleOf(block) });
      } else if (random.chance(0.035)) areas.push({ kind: 'park', rings: [ringOf(block)] });
      else areas.push(buildHouses(block, random, 0.25 + 0.7 * density));
    }
  }
  return { areas, lines, points };
}

/** What the main roads enclose, from the middle of the town outwards. */
function quarters(): Box[] {
  // Because of the slice, `row` and `column` point at the road before: the first box lies between
  // rows 0 and 1.
  const boxes = rows.slice(1).flatMap(([north], row) =>
    columns.slice(1).map(([east], column) => ({ west: columns[column]![0], south: rows[row]![0], east, north })),
  );
  return boxes
    .filter((box) => middleOf(box).join() !== middleOf(park).join())
    .map((box) => {
      // West of the park the canal and its two quay lanes take the place of a street, so quarters
      // there step back: the one north of it begins at -534 instead of -560.
      const isAtCanal = box.east <= park.west;
      return {
        ...box,
        north: isAtCanal && box.north === CANAL ? CANAL - QUAY : box.north,
        south: isAtCanal && box.south === CANAL ? CANAL + QUAY : box.south,
      };
    })
    // The corners of the town never filled up.
    .filter((box) => fromCentre(box) < EDGE)
    .sort((one, other) => fromCentre(one) - fromCentre(other));
}

/**
 * The centre lies 300 metres east of the origin. Density, the order of building and the outline of
 * the town all go by this distance.
 */
function fromCentre(box: Box): number {
  const [east, north] = middleOf(box);
  return Math.hypot(east - 300, north);
}

function mainRoads(): Line[] {
  const [first, last] = [columns[0]![0], columns.at(-1)![0]];
  const [bottom, top] = [rows[0]![0], rows.at(-1)![0]];
  return [
    ...columns.map(([at, name, kind = 'street']): Line => {
      const reach = kind === 'highway' ? AWAY : 0;
      return { kind, name, spots: between([at, bottom - reach], [at, top + reach]) };
    }),
    ...rows.flatMap(([at, name, kind = 'street']): Line[] => {
      const reach = kind === 'highway' ? AWAY : 0;
      // The street itself runs east of the park. On the west side two lanes follow the canal, 26
      // metres from its middle, just where the quarters end.
      if (at !== CANAL) return [{ kind, name, spots: between([first - reach, at], [last + reach, at]) }];
      return [
        { kind, name, spots: between([park.west, at], [last, at]) },
        ...[QUAY, -QUAY].map((side): Line => ({
          kind: 'lane',
          name: side > 0 ? 'Rạch Sen' : 'Bờ Kè',
          spots: between([first, at + side], [park.west, at + side]),
        })),
      ];
    }),
  ];
}

function waters(): Area[] {
  // A bank lies between 70 and 114 metres from the middle line. `side` also shifts the short
  // waves, so the two banks don't mirror each other.
  const shore = (side: number) => between([-1465, -AWAY], [-1465, AWAY]).map(([east, north]): Spot =>
    [east + side * (92 + 14 * Math.sin(north / 640) + 8 * Math.sin(north / 210 + side)), north]);
  const west = shore(-1);
  const [x, y] = middleOf(park);
  // The river's ring goes up the west bank and back down the east one; without the reversal it
  // would cross itself. The canal starts at -1400, inside even the narrowest river, and a slanting
  // channel leads from its other end into the pond, so the waters join without a gap.
  return [
    { kind: 'park', rings: [ringOf(inset(park, 8))] },
    { kind: 'park', rings: [ringOf(riverside)] },
    { kind: 'water', rings: [[...west, ...shore(1).reverse(), west[0]!]] },
    { kind: 'water', rings: [ringOf({ west: -1400, east: park.west, south: CANAL - 11, north: CANAL + 11 })] },
    { kind: 'water', rings: [[[140, CANAL + 11], [160, CANAL - 11], [x - 40, y - 20], [x - 60, y], [140, CANAL + 11]]] },
    { kind: 'water', rings: [oval([x, y + 20], 300, 230)] },
  ];
}

/** Rice and woods wherever the town isn't. */
function countryside(random: Random): Area[] {
  const fields: Area = { kind: 'field', rings: [] };
  const woods: Area = { kind: 'wood', rings: [] };
  for (let west = -AWAY; west < AWAY; west += 1200) {
    for (let south = -AWAY; south < AWAY; south += 1000) {
      const box = inset({ west, south, east: west + 1200, north: south + 1000 }, 8);
      // Fields may come close on the far side of the river, whatever their distance from the
      // centre.
      const isTown = box.east > -1500 && fromCentre(box) < EDGE + 300;
      if (isTown || random.chance(0.2)) continue;
      // A fifth of the open country stays empty, and 15 percent of the rest is wood, about 12 in
      // 100 boxes. Spots every 400 metres are enough for shapes this large.
      (random.chance(0.15) ? woods : fields).rings.push(ringOf(box, 400));
    }
  }
  return [fields, woods];
}

function countryRoads(): Line[] {
  const roads: [Spot, Spot][] = [
    [[-1620, -9000], [-1620, 9000]],
    [[-3600, -9000], [-3600, 9000]],
    [[-6000, -9000], [-6000, 9000]],
    [[4200, -9000], [4200, 9000]],
    [[6600, -9000], [6600, 9000]],
    [[-9000, -4500], [-1620, -4500]],
    [[-9000, 3000], [-1620, 3000]],
    [[150, 4500], [9000, 4500]],
    [[150, -4500], [9000, -4500]],
  ];
  // Its middle line is the one the banks in waters are drawn around, so the two have to move
  // together. As a stream it gives no addresses, and neither do the nameless country roads.
  const stream: Line = { kind: 'stream', name: 'Sông Lộc', spots: between([-1465, -AWAY], [-1465, AWAY]) };
  const canal: Line = { kind: 'stream', name: 'Rạch Sen', spots: between([-1330, CANAL], [150, CANAL]) };
  // South and west edges are enough to draw a border between two wards once.
  const borders = wards.flatMap(({ west, south, east, north }): Line[] => [
    { kind: 'border', spots: between([west, south], [east, south]) },
    { kind: 'border', spots: between([west, south], [west, north]) },
  ]);
  return [...roads.map(([from, to]): Line => ({ kind: 'street', spots: between(from, to) })), stream, canal, ...borders];
}

/**
 * Has to stay below the tables and arrow functions that buildTown reads, since a const can't be
 * used before its line has run.
 */
export const town = buildTown();
