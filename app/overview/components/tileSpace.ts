export interface TileSpace {
  width: number;
  paddingLeft: number;
  paddingRight: number;
}

const SIDE = 5;

/**
 * The room of a phone's tile in a window of `width`: three to a row. Fewer than six are drawn towards the middle, so
 * that no row looks unfinished. What stands beside a tile is part of its width, or its row would overflow. Some tiles
 * are no apps, which `count` leaves out.
 */
export function tileSpace(index: number, count: number, width: number, tiles = count): TileSpace {
  const third = { width: width / 3, paddingLeft: SIDE, paddingRight: SIDE };
  const half = (isLeft: boolean): TileSpace => ({
    width: width / 2,
    paddingLeft: isLeft ? width / 6 : SIDE,
    paddingRight: isLeft ? SIDE : width / 6,
  });
  if (count === 3) return index === 0 ? { ...third, width } : index < 3 ? half(index === 1) : third;
  const inPairs = count < 6 ? [0, 4, 2][tiles % 3]! : 0;
  return index < inPairs ? half(index % 2 === 0) : third;
}
