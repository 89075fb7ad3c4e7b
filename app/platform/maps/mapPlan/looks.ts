/** What a plan can hold, in the order in which it is drawn. */
export const AREAS = ['field', 'wood', 'park', 'school', 'health', 'public', 'water', 'building'] as const;
export const LINES = ['lane', 'street', 'avenue', 'highway'] as const;

export type AreaKind = (typeof AREAS)[number];
export type LineKind = (typeof LINES)[number];
type Pair = readonly [light: string, dark: string];

const areas: Record<AreaKind, Pair> = {
  field: ['#e9f1dc', '#112c48'],
  wood: ['#d3e8c5', '#10303f'],
  park: ['#c9e8c0', '#12383f'],
  school: ['#f3edd4', '#1f3350'],
  health: ['#fbe3e3', '#33304f'],
  public: ['#ebe6f0', '#25355a'],
  water: ['#a5d5ee', '#081a30'],
  building: ['#e4e1da', '#1b3a5e'],
};
const lines: Record<LineKind, { fill: Pair; edge: Pair }> = {
  lane: { fill: ['#ffffff', '#2a4a70'], edge: ['#dedbd3', '#12294a'] },
  street: { fill: ['#ffffff', '#34577f'], edge: ['#d3d0c8', '#12294a'] },
  avenue: { fill: ['#fff3c4', '#41658d'], edge: ['#e3d08c', '#12294a'] },
  highway: { fill: ['#ffdc8c', '#55789f'], edge: ['#e9b85c', '#12294a'] },
};
const texts = {
  land: ['#f5f3ee', '#15304f'],
  street: ['#5d6168', '#b9cbe2'],
  water: ['#3c7fa6', '#5f8fbd'],
  ward: ['#6b6478', '#dbe6f5'],
  halo: ['#ffffff', '#12294a'],
  border: ['#d9cfe6', '#2b4166'],
} as const;

/** Signs of places, and the colours of their names. */
const places = {
  park: ['#3f8f4a', '#7fc490'],
  school: ['#a8792a', '#e0bd78'],
  health: ['#d6453d', '#ff9d94'],
  market: ['#2f74c0', '#8fbcf0'],
  office: ['#6f5fa8', '#beb1ec'],
  bus: ['#2f74c0', '#8fbcf0'],
  temple: ['#a8792a', '#e0bd78'],
  bridge: ['#5d6168', '#b9cbe2'],
} as const;

export type PlaceKind = keyof typeof places;

const pick = <Pairs extends Record<string, Pair>>(pairs: Pairs, side: 0 | 1) =>
  Object.fromEntries(Object.entries(pairs).map(([name, pair]) => [name, pair[side]])) as Record<keyof Pairs, string>;

const lookOf = (side: 0 | 1) => ({
  ...pick(texts, side),
  areas: pick(areas, side),
  places: pick(places, side),
  lines: Object.fromEntries(
    Object.entries(lines).map(([kind, { fill, edge }]) => [kind, { fill: fill[side], edge: edge[side] }]),
  ) as Record<LineKind, { fill: string; edge: string }>,
});

export type Look = ReturnType<typeof lookOf>;
export const looks = { light: lookOf(0), dark: lookOf(1) };
