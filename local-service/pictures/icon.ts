import { both, box, Canvas, ellipse, polygon, WHITE, without, type Colour, type Shape } from './canvas';

interface Icon {
  colour: Colour;
  /** Drawn in white, but for what is cut out in the icon's own colour. */
  shapes: Shape[];
  cuts?: Shape[];
}

const lines = (count: number, x: number, y: number, width: number, gap: number) =>
  Array.from({ length: count }, (_, row) =>
    box(x, y + row * gap, row === count - 1 ? width * 0.6 : width, 0.035, 0.017),
  );

const bubble = [box(0.26, 0.3, 0.48, 0.32, 0.1), polygon([0.34, 0.58], [0.48, 0.6], [0.34, 0.73])];
const handset = without(
  without(ellipse(0.5, 0.47, 0.25, 0.22), ellipse(0.5, 0.5, 0.16, 0.14)),
  box(0.2, 0.5, 0.6, 0.3),
);

const icons: Record<string, Icon> = {
  camera: {
    colour: [232, 106, 72],
    shapes: [box(0.24, 0.36, 0.52, 0.34, 0.06), box(0.4, 0.29, 0.2, 0.12, 0.04)],
    cuts: [without(ellipse(0.5, 0.53, 0.115), ellipse(0.5, 0.53, 0.07))],
  },
  feedback: { colour: [52, 136, 200], shapes: bubble, cuts: lines(3, 0.35, 0.38, 0.3, 0.075) },
  people: {
    colour: [94, 108, 194],
    shapes: [
      [0.34, 0.43, 0.07],
      [0.66, 0.43, 0.07],
      [0.5, 0.39, 0.09],
    ].flatMap(([x = 0, y = 0, size = 0]) => [
      ellipse(x, y, size),
      both(ellipse(x, y + size * 2.7, size * 1.6), box(0, 0, 1, 0.66)),
    ]),
  },
  bell: {
    colour: [240, 166, 42],
    shapes: [
      ellipse(0.5, 0.43, 0.15, 0.17),
      box(0.35, 0.42, 0.3, 0.18),
      box(0.28, 0.58, 0.44, 0.055, 0.027),
      ellipse(0.5, 0.68, 0.05),
    ],
  },
  warning: {
    colour: [218, 58, 58],
    shapes: [polygon([0.5, 0.25], [0.77, 0.71], [0.23, 0.71])],
    cuts: [box(0.475, 0.42, 0.05, 0.15, 0.02), ellipse(0.5, 0.63, 0.03)],
  },
  robot: {
    colour: [40, 160, 150],
    shapes: [box(0.28, 0.37, 0.44, 0.32, 0.08), box(0.485, 0.27, 0.03, 0.12), ellipse(0.5, 0.26, 0.04)],
    cuts: [ellipse(0.41, 0.5, 0.04), ellipse(0.59, 0.5, 0.04), box(0.42, 0.595, 0.16, 0.03, 0.015)],
  },
  news: {
    colour: [70, 112, 164],
    shapes: [box(0.26, 0.28, 0.48, 0.44, 0.04)],
    cuts: [box(0.32, 0.34, 0.15, 0.14), ...lines(2, 0.52, 0.36, 0.16, 0.08), ...lines(2, 0.32, 0.54, 0.36, 0.08)],
  },
  phone: {
    colour: [62, 164, 92],
    shapes: [handset, box(0.24, 0.46, 0.14, 0.14, 0.04), box(0.62, 0.46, 0.14, 0.14, 0.04)],
  },
  urgent: {
    colour: [208, 62, 92],
    shapes: [box(0.435, 0.27, 0.13, 0.46, 0.03), box(0.27, 0.435, 0.46, 0.13, 0.03)],
  },
  chart: {
    colour: [126, 90, 180],
    shapes: [0.16, 0.26, 0.2, 0.36].map((height, column) =>
      box(0.27 + column * 0.125, 0.7 - height, 0.085, height, 0.02),
    ),
  },
  map: {
    colour: [222, 84, 106],
    shapes: [ellipse(0.5, 0.42, 0.16), polygon([0.355, 0.49], [0.645, 0.49], [0.5, 0.75])],
    cuts: [ellipse(0.5, 0.42, 0.065)],
  },
  read: {
    colour: [72, 150, 196],
    shapes: [
      polygon([0.24, 0.32], [0.485, 0.38], [0.485, 0.72], [0.24, 0.66]),
      polygon([0.76, 0.32], [0.515, 0.38], [0.515, 0.72], [0.76, 0.66]),
    ],
  },
  voice: {
    colour: [230, 92, 140],
    shapes: [
      box(0.425, 0.25, 0.15, 0.29, 0.075),
      both(without(ellipse(0.5, 0.47, 0.17), ellipse(0.5, 0.47, 0.13)), box(0.2, 0.47, 0.6, 0.3)),
      box(0.48, 0.62, 0.04, 0.11),
    ],
  },
  translate: {
    colour: [66, 120, 210],
    shapes: [ellipse(0.5, 0.5, 0.23)],
    cuts: [
      box(0.27, 0.488, 0.46, 0.024),
      box(0.488, 0.27, 0.024, 0.46),
      without(ellipse(0.5, 0.5, 0.12, 0.23), ellipse(0.5, 0.5, 0.097, 0.215)),
    ],
  },
  document: {
    colour: [98, 134, 152],
    shapes: [polygon([0.32, 0.25], [0.58, 0.25], [0.68, 0.35], [0.68, 0.75], [0.32, 0.75])],
    cuts: lines(4, 0.38, 0.41, 0.24, 0.08),
  },
  group: {
    colour: [38, 142, 122],
    shapes: [bubble[0]!, polygon([0.56, 0.58], [0.7, 0.58], [0.68, 0.74])],
    cuts: [0.38, 0.5, 0.62].map((x) => ellipse(x, 0.46, 0.035)),
  },
  shield: {
    colour: [58, 104, 176],
    shapes: [polygon([0.5, 0.24], [0.72, 0.32], [0.69, 0.56], [0.5, 0.76], [0.31, 0.56], [0.28, 0.32])],
    cuts: [box(0.47, 0.37, 0.06, 0.24, 0.01), box(0.38, 0.46, 0.24, 0.06, 0.01)],
  },
  tools: {
    colour: [88, 96, 118],
    shapes: [0.27, 0.53].flatMap((x) => [0.27, 0.53].map((y) => box(x, y, 0.2, 0.2, 0.045))),
  },
  person: {
    colour: [196, 88, 148],
    shapes: [ellipse(0.5, 0.39, 0.115), both(ellipse(0.5, 0.72, 0.2), box(0, 0, 1, 0.7))],
  },
};

export function drawIcon(name: string, size: number): Buffer | undefined {
  const icon = icons[name];
  if (!icon) return undefined;
  const canvas = new Canvas(size, size).fill(box(0.04, 0.04, 0.92, 0.92, 0.24), icon.colour);
  for (const shape of icon.shapes) canvas.fill(shape, WHITE);
  for (const shape of icon.cuts ?? []) canvas.fill(shape, icon.colour);
  return canvas.toPng();
}

const cross = [box(0.44, 0.28, 0.12, 0.44, 0.02), box(0.28, 0.44, 0.44, 0.12, 0.02)];

/** What stands on maps, in the colours of the client's cards for them. */
const signs: Record<string, Icon> = {
  hospital: {
    colour: [216, 40, 56],
    shapes: [box(0.32, 0.28, 0.1, 0.44, 0.02), box(0.58, 0.28, 0.1, 0.44, 0.02), box(0.32, 0.45, 0.36, 0.1)],
  },
  clinic: { colour: [15, 103, 184], shapes: cross },
  test: {
    colour: [214, 128, 0],
    shapes: [
      box(0.45, 0.26, 0.1, 0.24, 0.01),
      polygon([0.45, 0.44], [0.55, 0.44], [0.72, 0.7], [0.28, 0.7]),
      box(0.4, 0.25, 0.2, 0.05, 0.02),
    ],
  },
  pharmacy: {
    colour: [46, 125, 50],
    shapes: [box(0.28, 0.38, 0.44, 0.32, 0.05), without(box(0.39, 0.28, 0.22, 0.2, 0.04), box(0.43, 0.33, 0.14, 0.2))],
    cuts: [box(0.47, 0.45, 0.06, 0.18), box(0.41, 0.51, 0.18, 0.06)],
  },
  station: {
    colour: [110, 74, 180],
    shapes: [polygon([0.5, 0.25], [0.76, 0.48], [0.24, 0.48]), box(0.31, 0.46, 0.38, 0.25, 0.02)],
    cuts: [box(0.47, 0.49, 0.06, 0.18), box(0.41, 0.55, 0.18, 0.06)],
  },
};

export function drawSign(name: string, size: number): Buffer | undefined {
  const sign = signs[name];
  if (!sign) return undefined;
  const canvas = new Canvas(size, size).fill(ellipse(0.5, 0.5, 0.49), WHITE).fill(ellipse(0.5, 0.5, 0.43), sign.colour);
  for (const shape of sign.shapes) canvas.fill(shape, WHITE);
  for (const shape of sign.cuts ?? []) canvas.fill(shape, sign.colour);
  return canvas.toPng();
}
