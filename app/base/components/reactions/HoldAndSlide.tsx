import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';

/** Place in the window. */
export interface Point {
  x: number;
  y: number;
}

export interface HoldAndSlideProps {
  /** The finger has stayed, and belongs to the caller until it is lifted: no list scrolls with it. */
  onHold: (point: Point) => void;
  onSlide: (point: Point) => void;
  /** Told nothing when the finger was taken away by something else. */
  onLift: (point?: Point) => void;
  children: ReactNode;
}

export const HOLD = 350;

/** Lets a button be pressed as ever, and held to choose by sliding on. */
export function HoldAndSlide({ onHold, onSlide, onLift, children }: HoldAndSlideProps) {
  const gesture = Gesture.Pan()
    .runOnJS(true)
    .activateAfterLongPress(HOLD)
    .onStart(({ absoluteX: x, absoluteY: y }) => onHold({ x, y }))
    .onUpdate(({ absoluteX: x, absoluteY: y }) => onSlide({ x, y }))
    .onEnd(({ absoluteX: x, absoluteY: y }, isWhole) => onLift(isWhole ? { x, y } : undefined));
  return (
    <GestureDetector gesture={gesture}>
      <View collapsable={false}>{children}</View>
    </GestureDetector>
  );
}
