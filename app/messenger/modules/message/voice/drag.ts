import { Animated } from 'react-native';

/** How far the finger on the record button has gone from where it began; the overlay follows it. */
export const drag = new Animated.ValueXY();

const FARTHEST = 150;
const WEIGHT = 0.9;

/** Far enough in any direction, letting go cancels. */
export const isCancelling = (x: number, y: number) => WEIGHT * Math.hypot(x, y) > FARTHEST;
