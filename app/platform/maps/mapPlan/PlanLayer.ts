import { DomUtil, GridLayer, type Coords, type DoneCallback, type LeafletEvent, type Map as WebMap } from 'leaflet';
import { placeLabels, type Label } from './labels';
import type { Look } from './looks';
import { paint } from './paint';
import type { Plan } from './plan';

const SIZE = 256;
/** Farther away, the plan would be a speck. */
const FARTHEST = 12;
/** Tiles reach a little over the next ones: between those of an odd zoom, the ground would shine through. */
const OVERLAP = 1;
/**
 * What painting may take of a frame, in milliseconds; a tile begun is finished. Who moves the map wants it smooth, who
 * waits for it, whole.
 */
const SHARE = { moving: 4, still: 60 };

/** Draws the plan tile by tile, a few in each frame, so that moving the map stays smooth. */
export class PlanLayer extends GridLayer {
  private readonly waiting = new Map<HTMLElement, () => void>();
  private readonly labels = new Map<number, Label[]>();
  private painting = 0;
  private isMoving = false;

  constructor(private readonly plan: Plan, private readonly look: Look) {
    super({ minZoom: FARTHEST, tileSize: SIZE, keepBuffer: 1, updateWhenIdle: false, updateWhenZooming: false, updateInterval: 60 });
    this.on('tileunload', ({ tile }) => this.waiting.delete(tile));
  }

  private readonly noteMove = ({ type }: LeafletEvent) => void (this.isMoving = type === 'movestart');

  override onAdd(map: WebMap) {
    map.on('movestart moveend', this.noteMove);
    return super.onAdd(map);
  }

  override onRemove(map: WebMap) {
    map.off('movestart moveend', this.noteMove);
    return super.onRemove(map);
  }

  protected override createTile({ x, y, z }: Coords, done: DoneCallback): HTMLElement {
    const tile = DomUtil.create('div');
    const size = SIZE + OVERLAP;
    const canvas = document.createElement('canvas');
    canvas.style.width = canvas.style.height = `${size}px`;
    tile.append(canvas);
    this.waiting.set(tile, () => {
      const density = Math.max(1.5, devicePixelRatio);
      const sheet = new OffscreenCanvas(size * density, size * density);
      const pen = sheet.getContext('2d', { alpha: false, willReadFrequently: true })!;
      pen.scale(density, density);
      paint(pen, this.plan, this.labelsAt(z), this.look, { zoom: z, x: x * SIZE, y: y * SIZE, size });
      // Handed over, the picture isn't copied, which would take longer than painting it.
      canvas.getContext('bitmaprenderer')!.transferFromImageBitmap(sheet.transferToImageBitmap());
      done(undefined, tile);
    });
    this.painting ||= requestAnimationFrame(this.paintSome);
    return tile;
  }

  private readonly paintSome = () => {
    const end = performance.now() + (this.isMoving ? SHARE.moving : SHARE.still);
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
