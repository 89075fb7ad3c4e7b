import Svg, { Circle, Path } from 'react-native-svg';

export const PIN_SIZE = 48;

/** Its tip is the middle of its lower edge. */
export const PlacePin = () => (
  <Svg width={PIN_SIZE} height={PIN_SIZE} viewBox="0 0 48 48" aria-hidden>
    <Path d="M24 48C22 41 9 32 9 17a15 15 0 0 1 30 0c0 15-13 24-15 31z" fill="#e53935" stroke="#fff" strokeWidth={1.5} strokeLinejoin="round" />
    <Circle cx={24} cy={17} r={5.5} fill="#fff" />
  </Svg>
);
