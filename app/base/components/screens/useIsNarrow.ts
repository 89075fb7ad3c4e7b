import { useWindowDimensions } from 'react-native';

/** Whether this is a small phone that shows everything at twice its size, with room only for what matters most. */
export const useIsNarrow = () => useWindowDimensions().width < 280;
