import { lazyScreen } from '../loading/lazyScreen';

export { MapButton } from './MapButton';

// Loaded from here alone: what two parts that load separately have in common would come with the first load.
const load = () => import('./PlaceMap');

/** Fetches the map and what it shows for who will soon want it. */
export const prepareMap = async () => (await load()).prepareGround();

export const PlaceMap = lazyScreen('PlaceMap', async () => (await load()).PlaceMap);
