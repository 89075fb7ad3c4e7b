import { lazyScreen } from '../lazyScreen';

/** Fetches the map for who will soon want it. */
export const loadMap = async () => (await import('./PlaceMap')).PlaceMap;

// Loaded from here alone: what two parts that load separately have in common would come with the first load.
export const PlaceMap = lazyScreen('PlaceMap', loadMap);
