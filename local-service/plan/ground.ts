import { town } from '../../app/settings/deployments/town';

/** Metres east and north of the middle of the town, before the land has bent its streets. */
export type Spot = [east: number, north: number];
export type Coordinates = [longitude: number, latitude: number];

const METRES_PER_DEGREE = 111_320;
const shrink = Math.cos((town.lat * Math.PI) / 180);
const TURN = -0.13;
const [cos, sin] = [Math.cos(TURN), Math.sin(TURN)];

/** The river's bends, which the streets beside it follow, and which fade out towards the other end of the town. */
function bend([east, north]: Spot): Spot {
  const near = Math.exp(-(((east + 1700) / 1700) ** 2));
  return [
    near * (290 * Math.sin(north / 1150 + 0.7) + 90 * Math.sin(north / 470)) + (1 - near) * 70 * Math.sin(north / 1500 + 1),
    75 * Math.sin(east / 950 + 0.5) + 45 * Math.sin((east + north) / 1300),
  ];
}

export function toCoordinates(spot: Spot): Coordinates {
  const [bentEast, bentNorth] = bend(spot);
  const [east, north] = [spot[0] + bentEast, spot[1] + bentNorth];
  return [
    round(town.lon + (east * cos - north * sin) / (METRES_PER_DEGREE * shrink)),
    round(town.lat + (east * sin + north * cos) / METRES_PER_DEGREE),
  ];
}

/** The way back. Each round takes off the bend of the last guess, and the bends are gentle enough for that to settle. */
export function toSpot([longitude, latitude]: Coordinates): Spot {
  const [x, y] = [(longitude - town.lon) * METRES_PER_DEGREE * shrink, (latitude - town.lat) * METRES_PER_DEGREE];
  const target: Spot = [x * cos + y * sin, y * cos - x * sin];
  let spot = target;
  for (let round = 0; round < 40; round++) {
    const [east, north] = bend(spot);
    spot = [target[0] - east, target[1] - north];
  }
  return spot;
}

const round = (degrees: number) => Math.round(degrees * 1e6) / 1e6;
