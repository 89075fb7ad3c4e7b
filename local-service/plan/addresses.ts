import { toCoordinates, toSpot, type Coordinates, type Spot } from './ground';
import { holds, type Line, type Point } from './shapes';
import { town, wardAt, wards } from './town';

const REGION = 'Bình An, Đồng Nai, Vietnam';
/** How far from a street something can lie and still have its number. */
const YARD = 120;
const FRONT = 9;
/** Country roads go on for long, and have few houses. */
const MOST_HOUSES = 800;

const isStreet = (line: Line): line is Line & { name: string } => Boolean(line.name) && line.kind !== 'stream';
const streets = town.lines.filter(isStreet);

interface Nearest {
  name: string;
  away: number;
  /** From the beginning of the street, in metres. */
  walked: number;
  length: number;
  isLeft: boolean;
}

/** What the geocoder calls a position; nothing far outside the town. */
export function addressAt(position: Coordinates): string | undefined {
  const spot = toSpot(position);
  if (Math.hypot(...spot) > 9000) return undefined;
  const nearest = streets.map((street) => nearestOn(street, spot)).reduce((one, other) => (other.away < one.away ? other : one));
  const pair = Math.floor(nearest.walked / Math.max(FRONT, (2 * nearest.length) / MOST_HOUSES));
  const house = 2 * pair + (nearest.isLeft ? 1 : 2);
  return [...(nearest.away < YARD ? [`${house} ${nearest.name}`] : []), wardAt(spot), REGION].join(', ');
}

function nearestOn({ name, spots }: { name: string; spots: Spot[] }, [x, y]: Spot): Nearest {
  const nearest = { name, away: Infinity, walked: 0, length: 0, isLeft: false };
  let walked = 0;
  spots.slice(1).forEach(([toX, toY], index) => {
    const [fromX, fromY] = spots[index]!;
    const [dx, dy] = [toX - fromX, toY - fromY];
    const length = Math.hypot(dx, dy);
    const part = Math.min(1, Math.max(0, ((x - fromX) * dx + (y - fromY) * dy) / length ** 2));
    const away = Math.hypot(fromX + dx * part - x, fromY + dy * part - y);
    if (away < nearest.away) Object.assign(nearest, { away, walked: walked + length * part, isLeft: dx * (y - fromY) > dy * (x - fromX) });
    walked += length;
  });
  nearest.length = walked;
  return nearest;
}

const isInTown = (spot: Spot) => wards.some((ward) => holds(ward, spot));
type Named = Point | (Line & { name: string });
const named: Named[] = [...town.points, ...streets];
/** A ward is meant only where nothing smaller is. */
const exactness = ({ name, kind }: Named) => (kind === 'ward' ? 0 : name.length);

/** Where that is which a text speaks of, or the middle of the town. `share` says how far along a street. */
export function positionOf(text: string, share = 0.5): Coordinates {
  const isMeant = ({ name }: Named) => text.toLowerCase().includes(name.toLowerCase());
  const [meant] = named.filter(isMeant).sort((one, other) => exactness(other) - exactness(one));
  if (!meant) return toCoordinates([0, 0]);
  if ('spot' in meant) return toCoordinates(meant.spot);
  const spots = meant.spots.filter(isInTown);
  return toCoordinates(spots[Math.floor(share * spots.length)]!);
}
