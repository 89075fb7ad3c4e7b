/*
 * Paints small landscapes from simple shapes and returns them as PNG bytes. Heights run from 0 at
 * the top to 1 at the bottom, and sideways positions from 0 to the canvas's aspect, so the shapes
 * don't depend on the pixel size. Later fills cover earlier ones, which is why the work goes from
 * the sky through hills and ground to houses and trees. One Random is handed from step to step, so
 * an added or moved draw changes what comes after it.
 */
import { Random } from '../sample/random';
import { box, Canvas, ellipse, mix, polygon, WHITE, type Colour } from './canvas';

const skies: [top: Colour, bottom: Colour][] = [
  [
    [92, 160, 222],
    [214, 236, 248],
  ],
  [
    [250, 170, 110],
    [255, 228, 170],
  ],
  [
    [120, 140, 170],
    [216, 220, 226],
  ],
  [
    [64, 120, 190],
    [250, 206, 170],
  ],
];
const walls: Colour[] = [
  [244, 214, 160],
  [232, 160, 130],
  [176, 206, 214],
  [238, 232, 214],
  [196, 214, 160],
];
const roofs: Colour[] = [
  [184, 78, 60],
  [140, 66, 56],
  [86, 104, 124],
];
const GREEN: Colour = [92, 152, 80];

/** A view of the town: river, road or rice fields under hills, with houses and trees. */
export function drawScenery(seed: number, width: number, height: number): Buffer {
  const random = new Random(seed * 104_729);
  const canvas = new Canvas(width, height);
  const { aspect } = canvas;
  const [top, bottom] = random.pick(skies);
  const horizon = 0.52 + random.next() * 0.1;

  canvas.fill(box(0, 0, aspect, 1), (_x, y) => mix(top, bottom, Math.min(1, y / horizon)));
  canvas.fill(ellipse(random.next() * aspect, 0.16 + random.next() * 0.15, 0.06), [255, 244, 200], 0.95);
  for (let cloud = 0; cloud < 3; cloud++) drawCloud(canvas, random);
  for (const [depth, colour] of [
    [0.2, [128, 160, 170]],
    [0.12, [104, 148, 122]],
  ] as [number, Colour][]) {
    // Nine peaks from edge to edge, the far and higher ridge before the near one. The base dips
    // 0.01 below the horizon so that no sky shows through; the ground painted next covers that
    // strip.
    const ridge = Array.from(
      { length: 9 },
      (_, step) => [(step / 8) * aspect, horizon - random.next() * depth] as const,
    );
    canvas.fill(polygon([0, horizon + 0.01], ...ridge, [aspect, horizon + 0.01]), mix(colour, bottom, 0.25));
  }
  canvas.fill(box(0, horizon, aspect, 1 - horizon), (_x, y) =>
    mix(GREEN, [60, 112, 58], (y - horizon) / (1 - horizon)),
  );
  random.pick([drawRiver, drawRoad, drawFields])(canvas, horizon, random);

  // One place in each sixth of the width, within its first 60 percent, so that things spread out
  // yet look unplanned: index 2 with a draw of 0.5 stands at 2.3 / 6 of the width.
  const places = Array.from({ length: 6 }, (_, index) => ((index + random.next() * 0.6) / 6) * aspect);
  // The tree is listed twice, which makes it twice as likely as a house.
  for (const x of places)
    random.pick([drawHouse, drawTree, drawTree])(canvas, x, horizon + random.next() * 0.05, random);
  return canvas.toPng();
}

/** A quiet night sky, to lie behind white text. */
export function drawNight(width: number, height: number): Buffer {
  const random = new Random(11);
  const canvas = new Canvas(width, height);
  const { aspect } = canvas;
  canvas.fill(box(0, 0, aspect, 1), (_x, y) => mix([14, 22, 46], [44, 62, 104], y));
  for (let star = 0; star < 90; star++)
    canvas.fill(ellipse(random.next() * aspect, random.next() * 0.8, 0.001), WHITE, random.next());
  return canvas.toPng();
}

function drawCloud(canvas: Canvas, random: Random): void {
  const [x, y] = [random.next() * canvas.aspect, 0.08 + random.next() * 0.2];
  for (const [shift, size] of [
    [-0.07, 0.035],
    [0, 0.05],
    [0.07, 0.035],
  ] as const) {
    canvas.fill(ellipse(x + shift, y, size * 1.7, size), WHITE, 0.75);
  }
}

function drawRiver(canvas: Canvas, horizon: number, random: Random): void {
  const middle = canvas.aspect * (0.3 + random.next() * 0.4);
  canvas.fill(
    polygon([middle - 0.06, horizon], [middle + 0.06, horizon], [middle + 0.5, 1], [middle - 0.45, 1]),
    (_x, y) => mix([168, 212, 230], [66, 130, 170], (y - horizon) / (1 - horizon)),
  );
  for (let wave = 0; wave < 7; wave++) {
    const y = horizon + 0.08 + wave * 0.055;
    // Waves begin at most 0.12 left of the middle. With the horizon at 0.52 the river already
    // reaches 0.125 to that side at the first wave, so none lies on the bank.
    canvas.fill(box(middle - 0.12 + random.next() * 0.12, y, 0.1, 0.006, 0.003), WHITE, 0.6);
  }
}

function drawRoad(canvas: Canvas, horizon: number): void {
  const middle = canvas.aspect / 2;
  canvas.fill(
    polygon([middle - 0.03, horizon], [middle + 0.03, horizon], [middle + 0.42, 1], [middle - 0.42, 1]),
    [112, 116, 124],
  );
  for (let dash = 0; dash < 5; dash++) {
    // The power spreads the dashes as they come nearer: they start 0, 0.09, 0.25, 0.46 and 0.72 of
    // the ground's depth below the first one, and grow as well.
    const y = horizon + 0.05 + (dash / 5) ** 1.5 * (1 - horizon);
    const size = 0.004 + dash * 0.004;
    canvas.fill(box(middle - size, y, size * 2, size * 5), [250, 240, 190]);
  }
}

function drawFields(canvas: Canvas, horizon: number, random: Random): void {
  for (let row = 0; row < 4; row++) {
    const y = horizon + 0.06 + row * 0.1;
    const green = mix([176, 204, 92], [108, 168, 76], random.next());
    // Strips are a little thinner than their distance of 0.1, so the ground shows between them as
    // banks, 0.02 wide at the left and 0.005 at the right.
    canvas.fill(polygon([0, y], [canvas.aspect, y - 0.02], [canvas.aspect, y + 0.075], [0, y + 0.08]), green);
  }
}

function drawHouse(canvas: Canvas, x: number, ground: number, random: Random): void {
  const [width, height] = [0.15 + random.next() * 0.08, 0.14 + random.next() * 0.12];
  // The walls end 0.05 below the given ground, and the door is measured up from that same foot.
  const top = ground - height + 0.05;
  canvas.fill(box(x, top, width, height), random.pick(walls));
  canvas.fill(polygon([x - 0.02, top], [x + width / 2, top - 0.08], [x + width + 0.02, top]), random.pick(roofs));
  canvas.fill(box(x + width * 0.4, top + height - 0.08, width * 0.22, 0.08), [110, 74, 56]);
  for (const share of [0.12, 0.7]) canvas.fill(box(x + width * share, top + 0.03, width * 0.2, 0.04), [120, 160, 190]);
}

function drawTree(canvas: Canvas, x: number, ground: number, random: Random): void {
  const size = 0.05 + random.next() * 0.04;
  // The trunk comes first, for the leaves to hide its upper end.
  canvas.fill(box(x - 0.008, ground - 0.04, 0.016, 0.1), [112, 80, 58]);
  const leaves = mix([70, 134, 70], [126, 172, 80], random.next());
  for (const [shift, rise] of [
    [-0.6, 0.9],
    [0.6, 0.9],
    [0, 1.7],
  ] as const) {
    canvas.fill(ellipse(x + shift * size, ground - rise * size, size), leaves);
  }
}
