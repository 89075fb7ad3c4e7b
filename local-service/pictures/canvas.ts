import { encodePng } from './png';

export type Colour = readonly [red: number, green: number, blue: number];
type Point = readonly [x: number, y: number];

/** A shape by its distance: below 0 inside, above 0 outside. Heights run from 0 to 1, widths to the aspect. */
export interface Shape {
  from: Point;
  to: Point;
  distance(x: number, y: number): number;
}

export class Canvas {
  private readonly pixels: Uint8ClampedArray;
  readonly aspect: number;

  constructor(
    readonly width: number,
    readonly height: number,
  ) {
    this.pixels = new Uint8ClampedArray(width * height * 4);
    this.aspect = width / height;
  }

  fill(shape: Shape, colour: Colour | ((x: number, y: number) => Colour), opacity = 1): this {
    const size = this.height;
    const [left, top] = shape.from.map((value) => Math.max(0, Math.floor(value * size) - 1)) as [number, number];
    const right = Math.min(this.width, Math.ceil(shape.to[0] * size) + 1);
    const bottom = Math.min(size, Math.ceil(shape.to[1] * size) + 1);
    for (let row = top; row < bottom; row++) {
      for (let column = left; column < right; column++) {
        const [x, y] = [(column + 0.5) / size, (row + 0.5) / size];
        // Half a pixel on either side of the edge is blended, which smooths it.
        const cover = Math.min(1, Math.max(0, 0.5 - shape.distance(x, y) * size)) * opacity;
        if (cover > 0)
          this.blend((row * this.width + column) * 4, typeof colour === 'function' ? colour(x, y) : colour, cover);
      }
    }
    return this;
  }

  toPng(): Buffer {
    return encodePng(this.width, this.height, this.pixels);
  }

  private blend(at: number, colour: Colour, cover: number): void {
    const { pixels } = this;
    const under = ((pixels[at + 3] ?? 0) / 255) * (1 - cover);
    const alpha = cover + under;
    pixels[at] = (colour[0] * cover + (pixels[at] ?? 0) * under) / alpha;
    pixels[at + 1] = (colour[1] * cover + (pixels[at + 1] ?? 0) * under) / alpha;
    pixels[at + 2] = (colour[2] * cover + (pixels[at + 2] ?? 0) * under) / alpha;
    pixels[at + 3] = alpha * 255;
  }
}

/** Math.hypot costs ten times as much, and this runs for every pixel of every shape. */
const length = (x: number, y: number) => Math.sqrt(x * x + y * y);

export function ellipse(x: number, y: number, radiusX: number, radiusY = radiusX): Shape {
  return {
    from: [x - radiusX, y - radiusY],
    to: [x + radiusX, y + radiusY],
    distance: (px, py) => (length((px - x) / radiusX, (py - y) / radiusY) - 1) * Math.min(radiusX, radiusY),
  };
}

export function box(x: number, y: number, width: number, height: number, round = 0): Shape {
  return {
    from: [x, y],
    to: [x + width, y + height],
    distance(px, py) {
      const outX = Math.abs(px - x - width / 2) - width / 2 + round;
      const outY = Math.abs(py - y - height / 2) - height / 2 + round;
      return length(Math.max(outX, 0), Math.max(outY, 0)) + Math.min(Math.max(outX, outY), 0) - round;
    },
  };
}

export function polygon(...corners: Point[]): Shape {
  const [xs, ys] = [corners.map(([x]) => x), corners.map(([, y]) => y)];
  const edges = corners.map(([x, y], index) => {
    const [nextX, nextY] = corners[(index + 1) % corners.length] ?? [x, y];
    return { x, y, nextY, acrossX: nextX - x, acrossY: nextY - y, squared: (nextX - x) ** 2 + (nextY - y) ** 2 || 1 };
  });
  return {
    from: [Math.min(...xs), Math.min(...ys)],
    to: [Math.max(...xs), Math.max(...ys)],
    distance(px, py) {
      let nearest = Infinity;
      let inside = false;
      for (const { x, y, nextY, acrossX, acrossY, squared } of edges) {
        const along = Math.min(1, Math.max(0, ((px - x) * acrossX + (py - y) * acrossY) / squared));
        const [awayX, awayY] = [px - x - acrossX * along, py - y - acrossY * along];
        nearest = Math.min(nearest, awayX * awayX + awayY * awayY);
        if (y > py !== nextY > py && px < x + ((py - y) / acrossY) * acrossX) inside = !inside;
      }
      return inside ? -Math.sqrt(nearest) : Math.sqrt(nearest);
    },
  };
}

/** What two shapes have in common. */
export function both(one: Shape, other: Shape): Shape {
  return { ...one, distance: (x, y) => Math.max(one.distance(x, y), other.distance(x, y)) };
}

export function without(one: Shape, other: Shape): Shape {
  return { ...one, distance: (x, y) => Math.max(one.distance(x, y), -other.distance(x, y)) };
}

export function mix(one: Colour, other: Colour, share: number): Colour {
  const rest = 1 - share;
  return [one[0] * rest + other[0] * share, one[1] * rest + other[1] * share, one[2] * rest + other[2] * share];
}

export const WHITE: Colour = [255, 255, 255];
