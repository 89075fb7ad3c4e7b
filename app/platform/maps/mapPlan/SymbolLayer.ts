import { SVGOverlay, latLngBounds, type LeafletMouseEvent, type Map as WebMap } from 'leaflet';
import type { MapSymbol } from '../mapView';
import { CELLS, foremost, placeAll, type Placed } from './foremost';

/** How far beyond the window is drawn, as a share of it: so far the map moves without drawing anew. */
const BEYOND = 0.3;
/** How near to a symbol's middle a finger must come, in pixels. */
const REACH = 24;
const CHOSEN = 1.45;
const SHADOW = 3;

/** Draws symbols by the thousand as one picture: elements of their own would slow down every move of the map. */
export class SymbolLayer extends SVGOverlay {
  private symbols: readonly MapSymbol[] = [];
  private placed: Placed[] = [];
  private chosenId: string | undefined;
  private readonly pictures = new Map<string, HTMLImageElement>();

  constructor(private readonly canvas: HTMLCanvasElement, private readonly onPress: (id: string) => void) {
    // Any element will do for it, which moves and grows with the map.
    super(canvas as unknown as SVGElement, latLngBounds([0, 0], [0, 0]));
  }

  show(symbols: readonly MapSymbol[], chosenId: string | undefined) {
    this.chosenId = chosenId;
    if (symbols !== this.symbols) this.placed = placeAll(symbols);
    this.symbols = symbols;
    this.draw();
  }

  override onAdd(map: WebMap) {
    super.onAdd(map);
    map.on('moveend resize', this.draw).on('move', this.drawIfLeft).on('click', this.press);
    return this;
  }

  override onRemove(map: WebMap) {
    map.off('moveend resize', this.draw).off('move', this.drawIfLeft).off('click', this.press);
    return super.onRemove(map);
  }

  private readonly drawIfLeft = () => {
    if (!this.getBounds().contains(this._map.getBounds())) this.draw();
  };

  private readonly draw = () => {
    const map = this._map;
    const bounds = map.getBounds().pad(BEYOND);
    this.setBounds(bounds);
    const zoom = map.getZoom();
    const corner = map.project(bounds.getNorthWest(), zoom);
    const { x: width, y: height } = map.project(bounds.getSouthEast(), zoom).subtract(corner);
    Object.assign(this.canvas, { width: width * devicePixelRatio, height: height * devicePixelRatio });
    const pen = this.canvas.getContext('2d')!;
    const scale = 256 * 2 ** zoom;
    const size = sizeAt(zoom);
    const stamps = new Map<string, HTMLCanvasElement>();
    const stampOf = (picture = '') => {
      const known = stamps.get(picture) ?? stamp(this.pictureAt(picture), size);
      stamps.set(picture, known);
      return known;
    };
    const put = ({ symbol, x, y }: Placed, growth = 1) => {
      const picture = stampOf(symbol.picture);
      const reach = (picture.width * growth) / 2;
      const [left, top] = [(x * scale - corner.x) * devicePixelRatio, (y * scale - corner.y) * devicePixelRatio];
      pen.drawImage(picture, left - reach, top - reach, 2 * reach, 2 * reach);
    };
    const isNear = ({ x, y }: Placed) => {
      const [left, top] = [x * scale - corner.x, y * scale - corner.y];
      return left > -size && top > -size && left < width + size && top < height + size;
    };
    const seen = foremost(this.placed, size / CELLS / scale, this.chosenId).filter(isNear);
    for (const each of seen.reverse()) if (each.symbol.id !== this.chosenId) put(each);
    const chosen = this.chosenId && this.placed.find(({ symbol }) => symbol.id === this.chosenId);
    if (chosen) put(chosen, CHOSEN);
  };

  private pictureAt(url: string): HTMLImageElement | undefined {
    if (!url) return undefined;
    let picture = this.pictures.get(url);
    if (!picture) {
      picture = new Image();
      picture.onload = () => this._map && this.draw();
      picture.src = url;
      this.pictures.set(url, picture);
    }
    return picture.complete && picture.naturalWidth > 0 ? picture : undefined;
  }

  private readonly press = ({ latlng }: LeafletMouseEvent) => {
    const zoom = this._map.getZoom();
    const { x, y } = this._map.project(latlng, zoom);
    const scale = 256 * 2 ** zoom;
    let nearest: { id?: string; away: number } = { away: REACH };
    for (const { symbol, ...place } of this.placed) {
      const away = Math.hypot(place.x * scale - x, place.y * scale - y);
      if (away <= nearest.away) nearest = { id: symbol.id, away };
    }
    if (nearest.id !== undefined) this.onPress(nearest.id);
  };
}

/** Small where the whole town is in view, and easy to tell apart nearby. */
const sizeAt = (zoom: number) => Math.round(Math.min(36, Math.max(12, 20 + (zoom - 13.5) * 7)));

/** A picture as it is put down again and again, or a dot until there is one. */
function stamp(picture: HTMLImageElement | undefined, size: number): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = Math.round((size + 2 * SHADOW) * devicePixelRatio);
  const pen = canvas.getContext('2d')!;
  pen.scale(devicePixelRatio, devicePixelRatio);
  Object.assign(pen, { shadowColor: 'rgba(0, 0, 0, 0.45)', shadowBlur: SHADOW * devicePixelRatio, shadowOffsetY: devicePixelRatio });
  if (picture) pen.drawImage(picture, SHADOW, SHADOW, size, size);
  else {
    pen.beginPath();
    pen.arc(SHADOW + size / 2, SHADOW + size / 2, size / 4, 0, 7);
    Object.assign(pen, { fillStyle: '#1a73e8', strokeStyle: '#fff', lineWidth: 2 });
    pen.fill();
    pen.shadowColor = 'transparent';
    pen.stroke();
  }
  return canvas;
}
