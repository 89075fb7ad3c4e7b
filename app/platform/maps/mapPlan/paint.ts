import type { Label } from './labels';
import { AREAS, LINES, type LineKind, type Look } from './looks';
import type { Plan, Shape } from './plan';

/** The part of the world that a tile shows, in pixels at its zoom. */
export interface Frame {
  zoom: number;
  x: number;
  y: number;
  size: number;
}

/** Metres across. Roads keep their true width once it can be seen, and a least one before. */
const WIDTHS: Record<LineKind, { metres: number; least: number; from: number }> = {
  lane: { metres: 8, least: 1.6, from: 14 },
  street: { metres: 12, least: 2.4, from: 12 },
  avenue: { metres: 18, least: 3.4, from: 11 },
  highway: { metres: 24, least: 4.4, from: 0 },
};
const METRES_AROUND = 40_075_000;
const BUILDINGS_FROM = 15;

export function paint(pen: OffscreenCanvasRenderingContext2D, plan: Plan, labels: Label[], look: Look, frame: Frame) {
  const { zoom, x, y, size } = frame;
  const scale = 256 * 2 ** zoom;
  const margin = 20;
  const [west, north, east, south] = [x - margin, y - margin, x + size + margin, y + size + margin]
    .map((edge) => edge / scale) as [number, number, number, number];
  const isSeen = (shape: Shape) => shape.east > west && shape.west < east && shape.south > north && shape.north < south;
  const trace = (shapes: Shape[] = []) => {
    pen.beginPath();
    for (const shape of shapes) {
      if (!isSeen(shape)) continue;
      const { points } = shape;
      pen.moveTo(points[0]! * scale - x, points[1]! * scale - y);
      for (let index = 2; index < points.length; index += 2) pen.lineTo(points[index]! * scale - x, points[index + 1]! * scale - y);
    }
  };

  pen.fillStyle = look.land;
  pen.fillRect(0, 0, size, size);
  pen.lineJoin = 'round';
  for (const kind of AREAS) {
    if (kind === 'building' && zoom < BUILDINGS_FROM) continue;
    trace(plan.areas.get(kind));
    pen.fillStyle = look.areas[kind];
    pen.fill();
  }

  // They run along roads, so they lie under them, and look out on both sides.
  trace(plan.lines.get('border'));
  pen.strokeStyle = look.border;
  pen.lineWidth = 9;
  pen.stroke();

  // At the latitude of the plan a pixel covers less than at the equator.
  const metre = scale / METRES_AROUND / Math.cos(latitudeAt((y + size / 2) / scale));
  const roads = LINES.filter((kind) => zoom >= WIDTHS[kind].from);
  const widthOf = (kind: LineKind) => Math.max(WIDTHS[kind].least, WIDTHS[kind].metres * metre);
  pen.lineCap = 'round';
  for (const part of ['edge', 'fill'] as const) {
    for (const kind of roads) {
      if (part === 'edge' && kind === 'lane' && zoom < 16) continue;
      trace(plan.lines.get(kind));
      pen.strokeStyle = look.lines[kind][part];
      pen.lineWidth = widthOf(kind) + (part === 'edge' ? 1.5 : 0);
      pen.stroke();
    }
  }
  pen.textAlign = 'center';
  pen.textBaseline = 'middle';
  for (const label of labels) {
    const { reach, angle } = label;
    if (Math.abs(label.x - x - size / 2) > reach * Math.cos(angle) + size / 2 + margin) continue;
    if (Math.abs(label.y - y - size / 2) > reach * Math.abs(Math.sin(angle)) + size / 2 + margin) continue;
    write(pen, label, look, label.x - x, label.y - y);
  }
}

const latitudeAt = (y: number) => Math.atan(Math.sinh(Math.PI * (1 - 2 * y)));

function write(pen: OffscreenCanvasRenderingContext2D, { text, angle, font, colour, isPlace }: Label, look: Look, x: number, y: number) {
  pen.save();
  pen.translate(x, y);
  pen.rotate(angle);
  pen.font = font;
  pen.fillStyle = colour;
  pen.strokeStyle = look.halo;
  pen.lineWidth = 3;
  if (isPlace) {
    pen.beginPath();
    pen.arc(0, 0, 5, 0, 7);
    pen.stroke();
    pen.fill();
    pen.translate(0, 14);
  }
  pen.strokeText(text, 0, 0);
  pen.fillText(text, 0, 0);
  pen.restore();
}
