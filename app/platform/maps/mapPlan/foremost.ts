import type { MapSymbol } from '../mapView';
import { eastOf, southOf } from './plan';

/** Across a symbol. */
export const CELLS = 3;
/** More than lie side by side around the world. */
const ROW = 100_000_000;

export interface Placed {
  symbol: MapSymbol;
  /** From 0 to 1 across the world. */
  x: number;
  y: number;
}

/** From the south to the north: those in front come first. */
export const placeAll = (symbols: readonly MapSymbol[]): Placed[] => symbols.map(place).sort((one, other) => other.y - one.y);

function place(symbol: MapSymbol): Placed {
  const position: [number, number] = [symbol.longitude, symbol.latitude];
  return { symbol, x: eastOf(position), y: southOf(position) };
}

/**
 * Of symbols in one cell all but the foremost are nearly hidden, and so left out, unless they are chosen. Cells lie still
 * on the world, so that the same ones remain as the map moves.
 */
export function foremost(placed: Placed[], cell: number, chosenId: string | undefined): Placed[] {
  const taken = new Set<number>();
  return placed.filter(({ symbol, x, y }) => {
    const before = taken.size;
    taken.add(Math.floor(y / cell) * ROW + Math.floor(x / cell));
    return taken.size > before || symbol.id === chosenId;
  });
}
