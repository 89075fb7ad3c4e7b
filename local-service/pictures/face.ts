import { Random } from '../sample/random';
import { both, box, Canvas, ellipse, mix, WHITE, without, type Colour } from './canvas';

const backgrounds: Colour[] = [
  [253, 226, 190],
  [199, 226, 245],
  [204, 236, 214],
  [247, 210, 214],
  [221, 214, 245],
  [250, 236, 170],
  [196, 232, 232],
];
const skins: Colour[] = [
  [250, 216, 188],
  [241, 199, 164],
  [228, 180, 142],
  [208, 157, 118],
];
const hairs: Colour[] = [
  [34, 28, 30],
  [52, 38, 34],
  [78, 52, 38],
  [28, 30, 42],
];
const shirts: Colour[] = [
  [74, 118, 184],
  [226, 104, 92],
  [66, 150, 122],
  [248, 248, 244],
  [146, 100, 168],
  [236, 164, 62],
  [70, 78, 96],
  [88, 170, 190],
];
const GREY: Colour = [186, 186, 190];
const DARK: Colour = [44, 34, 36];

interface Looks {
  female: boolean;
  seed: number;
}

export function drawFace({ female, seed }: Looks, size: number): Buffer {
  const random = new Random(seed * 7919);
  const canvas = new Canvas(size, size);
  const skin = random.pick(skins);
  const shade = mix(skin, [150, 84, 60], 0.22);
  const elderly = random.chance(0.15);
  const hair = elderly ? GREY : random.pick(hairs);
  const shirt = random.pick(shirts);
  const wide = 0.185 + random.next() * 0.02;
  const long = female && random.chance(0.75);
  const head = ellipse(0.5, 0.46, wide, 0.235);

  canvas.fill(box(0, 0, 1, 1), random.pick(backgrounds));
  if (long) canvas.fill(box(0.5 - wide - 0.055, 0.25, (wide + 0.055) * 2, 0.55, 0.2), hair);
  else if (female) canvas.fill(ellipse(0.5, 0.17, 0.09), hair);
  canvas.fill(ellipse(0.5, 1.06, 0.4, 0.3), shirt);
  canvas.fill(box(0.425, 0.6, 0.15, 0.2, 0.07), shade);
  if (random.chance(0.5))
    canvas.fill(without(ellipse(0.5, 0.76, 0.13, 0.1), ellipse(0.5, 0.73, 0.09, 0.08)), mix(shirt, WHITE, 0.5));
  for (const side of [-1, 1]) canvas.fill(ellipse(0.5 + side * wide, 0.47, 0.032, 0.048), shade);
  canvas.fill(head, skin);

  // The hair is the top of the head, less a hairline that differs from one person to the next.
  const crown = ellipse(0.5, 0.42, wide + 0.022, 0.225);
  const parting = 0.5 + (random.next() - 0.5) * 0.2;
  canvas.fill(
    without(
      both(crown, box(0.2, 0.1, 0.6, long ? 0.42 : 0.34)),
      ellipse(parting, 0.53, wide + 0.01, 0.2 + random.next() * 0.03),
    ),
    hair,
  );

  const cheeks: Colour = [240, 130, 120];
  for (const side of [-1, 1]) {
    const x = 0.5 + side * 0.078;
    canvas.fill(ellipse(x, 0.475, 0.017, 0.021), DARK).fill(ellipse(x + 0.006, 0.468, 0.006), WHITE);
    canvas.fill(without(ellipse(x, 0.438, 0.036, 0.02), ellipse(x, 0.446, 0.042, 0.02)), hair);
    canvas.fill(ellipse(0.5 + side * 0.115, 0.54, 0.034, 0.022), cheeks, female ? 0.4 : 0.18);
  }
  canvas.fill(ellipse(0.5, 0.525, 0.015, 0.011), shade);
  canvas.fill(both(ellipse(0.5, 0.572, 0.056, 0.045), box(0.4, 0.575, 0.2, 0.1)), [176, 58, 62]);
  canvas.fill(both(ellipse(0.5, 0.572, 0.046, 0.02), box(0.4, 0.575, 0.2, 0.1)), WHITE);
  if (random.chance(0.25)) {
    for (const side of [-1, 1])
      canvas.fill(without(ellipse(0.5 + side * 0.08, 0.477, 0.056), ellipse(0.5 + side * 0.08, 0.477, 0.047)), DARK);
    canvas.fill(box(0.47, 0.47, 0.06, 0.009), DARK);
  }
  return canvas.toPng();
}

/** For whoever has no picture of their own. */
export function drawSilhouette(size: number): Buffer {
  const canvas = new Canvas(size, size).fill(box(0, 0, 1, 1), [214, 220, 228]);
  return canvas
    .fill(ellipse(0.5, 0.4, 0.18), WHITE)
    .fill(ellipse(0.5, 0.98, 0.34, 0.34), WHITE)
    .toPng();
}
