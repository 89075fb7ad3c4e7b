import { DomUtil, GridLayer, type Coords, type DoneCallback } from 'leaflet';
import { placeLabels, type Label } from './labels';
import type { Look } from './looks';
import { paint } from './paint';
import type { Plan } from './plan';

const SIZE = 256;
/** Tiles reach a little over the next ones: between those of an odd zoom, the ground would shine through. */
const OVERLAP = 1;
/** What painting may take of a frame, in milliseconds; a tile begun is finished. */
const SHARE = 4;

/** Draws the plan tile by tile, a few in each frame, so that moving the map stays smooth. */
export class PlanLayer extends GridLayer {
  private readonly waiting = new Map<HTMLElement, () => void>();
  private readonly labels = new Map<number, Label[]>();
  private painting = 0;

  constructor(private readonly plan: Plan, private readonly look: Look) {
    super({ tileSize: SIZE, keepBuffer: 1, updateWhenIdle: false, updateWhenZooming: false, updateInterval: 60 });
    this.on('tileunload', ({ tile }) => this.waiting.delete(tile));
  }

  protected override createTile({ x, y, z }: Coords, done: DoneCallback): HTMLElement {
    const tile = DomUtil.create('div');
    const density = Math.max(2, devicePixelRatio);
    const size = SIZE + OVERLAP;
    const canvas = Object.assign(document.createElement('canvas'), { width: size * density, height: size * density });
    canvas.style.width = canvas.style.height = `${size}px`;
    tile.append(canvas);
    this.waiting.set(tile, () => {
      const pen = canvas.getContext('2d', { alpha: false })!;
      pen.scale(density, density);
      paint(pen, this.plan, this.labelsAt(z), this.look, { zoom: z, x: x * SIZE, y: y * SIZE, size });
      done(undefined, tile);
    });
    this.painting ||= requestAnimationFrame(this.paintSome);
    return tile;
  }

  private readonly paintSome = () => {
    const end = performance.now() + SHARE;
    for (const [tile, paintTile] of this.waiting) {
      this.waiting.delete(tile);
      paintTile();
      if (performance.now() > end) break;
    }
    this.painting = this.waiting.size > 0 ? requestAnimationFrame(this.paintSome) : 0;
  };

  private labelsAt(zoom: number): Label[] {
    const known = this.labels.get(zoom) ?? placeLabels(this.plan, this.look, zoom);
    this.labels.set(zoom, known);
    return known;
  }
}
