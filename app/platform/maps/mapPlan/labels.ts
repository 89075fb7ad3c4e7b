import { familyOf } from '../../../contants/styles/faces';
import type { Look, PlaceKind } from './looks';
import type { Plan, Shape } from './plan';

/** A text on the plan at one zoom, in pixels from the world's corner. */
export interface Label {
  text: string;
  x: number;
  y: number;
  angle: number;
  font: string;
  colour: string;
  /** Half the length that it takes up. */
  reach: number;
  /** A dot beside it. */
  isPlace: boolean;
}

const CELL = 12;
/** More than the world has at any zoom. */
const ROWS_OF_CELLS = 2 ** 24;
const ROW = 10;
const REPEAT = 420;
/** How far a road may leave the straight line of its name. */
const BEND = 3;
/** From which zoom on each kind is named. */
const FROM: Record<Plan['names'][number]['kind'] | PlaceKind, number> = {
  stream: 13, highway: 14, avenue: 14, street: 15, lane: 16,
  park: 15, health: 14, office: 15, market: 15, school: 16, bus: 15, temple: 16, bridge: 16,
};

const font = (size: number) => `${size}px ${familyOf('Roboto-Medium')}`;
const pen = document.createElement('canvas').getContext('2d')!;
const widths = new Map<string, number>();

function widthOf(text: string, style: string): number {
  const key = `${style} ${text}`;
  const known = widths.get(key);
  if (known !== undefined) return known;
  pen.font = style;
  const { width } = pen.measureText(text);
  widths.set(key, width);
  return width;
}

/** Places names where there is room: those of places first, then of roads, the great ones before the small. */
export function placeLabels({ names, places }: Plan, look: Look, zoom: number): Label[] {
  const scale = 256 * 2 ** zoom;
  const taken = new Set<number>();
  const labels: Label[] = [];
  const place = (label: Omit<Label, 'reach'>, padding = 6) => {
    const reach = widthOf(label.text, label.font) / 2 + padding;
    // The name of a place stands under its sign.
    const rows = label.isPlace ? [0, ROW, 2 * ROW] : [-ROW / 2, ROW / 2];
    const cells = rows.flatMap((below) => cellsUnder(label.x, label.y + below, label.angle, reach));
    if (cells.some((cell) => taken.has(cell))) return;
    cells.forEach((cell) => taken.add(cell));
    labels.push({ ...label, reach });
  };

  for (const { kind, name, x, y } of places) {
    const spot = { x: x * scale, y: y * scale, angle: 0 };
    if (kind === 'ward') {
      if (zoom >= 12 && zoom <= 15) place({ text: name.toUpperCase(), ...spot, font: font(13), colour: look.ward, isPlace: false }, 20);
    } else if (zoom >= FROM[kind]) {
      place({ text: name, ...spot, font: font(12), colour: look.places[kind], isPlace: true }, 14);
    }
  }
  for (const { kind, name, shape } of names) {
    if (zoom < FROM[kind]) continue;
    const isWater = kind === 'stream';
    const size = kind === 'lane' ? 11 : 12;
    const style = isWater ? `italic ${font(13)}` : font(size);
    for (const spot of spotsAlong(shape, scale, widthOf(name, style) + 16)) {
      place({ text: name, ...spot, font: style, colour: isWater ? look.water : look.street, isPlace: false });
    }
  }
  return labels;
}

/** Where a line runs straight for as long as its name, at regular distances. */
function* spotsAlong({ points }: Shape, scale: number, length: number) {
  for (let middle = length / 2 + 10; ; middle += REPEAT) {
    const [from, here, to] = [-length / 2, 0, length / 2].map((away) => pointAt(points, (middle + away) / scale));
    if (!from || !here || !to) return;
    const [x, y] = [(from[0] + to[0]) / 2, (from[1] + to[1]) / 2];
    if (Math.hypot(here[0] - x, here[1] - y) * scale > BEND) continue;
    yield { x: x * scale, y: y * scale, angle: Math.atan((to[1] - from[1]) / (to[0] - from[0])) };
  }
}

function pointAt(points: Float64Array, distance: number): [x: number, y: number] | undefined {
  let left = distance;
  for (let index = 2; index < points.length; index += 2) {
    const [x, y] = [points[index - 2]!, points[index - 1]!];
    const [dx, dy] = [points[index]! - x, points[index + 1]! - y];
    const step = Math.hypot(dx, dy);
    if (left <= step) return [x + (dx * left) / step, y + (dy * left) / step];
    left -= step;
  }
  return undefined;
}

function cellsUnder(x: number, y: number, angle: number, reach: number): number[] {
  const [cos, sin] = [Math.cos(angle), Math.sin(angle)];
  const steps = Math.ceil((2 * reach) / CELL);
  return Array.from({ length: steps + 1 }, (_, step) => {
    const along = -reach + (2 * reach * step) / steps;
    return Math.round((x + cos * along) / CELL) * ROWS_OF_CELLS + Math.round((y + sin * along) / CELL);
  });
}
