import { useWindowDimensions } from 'react-native';

/** On wide screens entries stay as narrow as a text reads well. */
export const COLUMN = 640;
export const useColumnWidth = () => Math.min(useWindowDimensions().width, COLUMN);
