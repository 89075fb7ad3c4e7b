import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, type GestureResponderHandlers } from 'react-native';

/** A turn of the page, in milliseconds. */
export const TURN = 50;
const ZOOM = 150;
const MOST = 5;
const BY_DOUBLE_TAP = 2.5;
/** A finger that moves less than this taps. */
const STILL = 8;
const LONG_PRESS = 500;
const BETWEEN_TAPS = 300;
/** How much of a page, or how many points in a millisecond, a finger has to move to turn it. */
const FAR = 0.25;
const FAST = 0.4;

export interface PageOptions {
  width: number;
  height: number;
  /** Which page this is, and of how many. */
  index: number;
  count: number;
  isOnShow: boolean;
  /** What is on show. Counts in pages: halfway between the first two it is 0.5. */
  position: Animated.Value;
  onTurn: (index: number) => void;
  onLongPress: () => void;
}

interface Zoom {
  scale: number;
  /** How far the picture has been moved out of the middle. */
  x: number;
  y: number;
}

const WHOLE: Zoom = { scale: 1, x: 0, y: 0 };
const clamp = (value: number, least: number, most: number) => Math.min(Math.max(value, least), most);

/** Where the fingers are, and how far from each other. */
function fingersOf({ nativeEvent: { touches, pageX, pageY } }: GestureResponderEvent) {
  const [first = { pageX, pageY }, second = first] = touches;
  return {
    count: touches.length,
    x: (first.pageX + second.pageX) / 2,
    y: (first.pageY + second.pageY) / 2,
    apart: Math.max(1, Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY)),
  };
}

/**
 * Lets fingers turn from this page to the next, enlarge its picture, and move that about while it is larger than the
 * window. `aspect` is the picture's width by its height; without it there is nothing to enlarge.
 */
export function usePageGestures({ width, height, index, count, isOnShow, position, onTurn, onLongPress }: PageOptions, aspect?: number) {
  const [shown] = useState(() => ({ scale: new Animated.Value(1), x: new Animated.Value(0), y: new Animated.Value(0) }));
  const zoom = useRef(WHOLE);
  const start = useRef({ count: 0, x: 0, y: 0, apart: 0, zoom: WHOLE });
  /** The touch as a whole. */
  const touch = useRef({ isStill: true, turned: 0, speed: 0, x: 0, time: 0 });
  const longPress = useRef<ReturnType<typeof setTimeout>>(undefined);
  const lastTap = useRef(0);

  const show = (next: Zoom, duration = 0) => {
    zoom.current = next;
    for (const key of ['scale', 'x', 'y'] as const) {
      if (duration) Animated.timing(shown[key], { toValue: next[key], duration, useNativeDriver: false }).start();
      else shown[key].setValue(next[key]);
    }
  };
  const reset = useEffectEvent(() => show(WHOLE));
  useEffect(() => {
    if (!isOnShow) reset();
  }, [isOnShow]);
  useEffect(() => () => clearTimeout(longPress.current), []);

  /** Moves the picture back as far as it bares more of what is behind it than it has to. */
  const within = ({ scale, x, y }: Zoom): Zoom => {
    const mostX = Math.max(0, (Math.min(width, height * (aspect ?? 1)) * scale - width) / 2);
    const mostY = Math.max(0, (Math.min(height, width / (aspect ?? 1)) * scale - height) / 2);
    return { scale, x: clamp(x, -mostX, mostX), y: clamp(y, -mostY, mostY) };
  };

  const hold = (event: GestureResponderEvent) => void (start.current = { ...fingersOf(event), zoom: zoom.current });

  const begin = (event: GestureResponderEvent) => {
    hold(event);
    touch.current = { isStill: true, turned: 0, speed: 0, x: start.current.x, time: event.nativeEvent.timestamp };
  };

  const follow = (event: GestureResponderEvent) => {
    // Another finger has come, or one has gone.
    if (event.nativeEvent.touches.length !== start.current.count) hold(event);
    const fingers = fingersOf(event);
    const from = start.current;
    if (touch.current.isStill && fingers.count < 2 && Math.hypot(fingers.x - from.x, fingers.y - from.y) < STILL) return;
    clearTimeout(longPress.current);

    const { x, time } = touch.current;
    const now = event.nativeEvent.timestamp;
    touch.current = { isStill: false, turned: 0, speed: (fingers.x - x) / Math.max(1, now - time), x: fingers.x, time: now };
    const [moveX, moveY] = [fingers.x - from.x, fingers.y - from.y];
    if (fingers.count > 1) {
      position.setValue(index);
      if (!aspect) return;
      const scale = clamp((from.zoom.scale * fingers.apart) / from.apart, 0.7, MOST);
      const grown = scale / from.zoom.scale;
      // What lies between the fingers stays there.
      const middle = middleOf(event);
      return show({
        scale,
        x: moveX + (from.x - middle.x) * (1 - grown) + from.zoom.x * grown,
        y: moveY + (from.y - middle.y) * (1 - grown) + from.zoom.y * grown,
      });
    }
    const wanted = { scale: from.zoom.scale, x: from.zoom.x + moveX, y: from.zoom.y + moveY };
    const kept = within(wanted);
    show(kept);
    // What the picture can't follow moves the pages; beyond the first and the last they resist.
    const turned = clamp((kept.x - wanted.x) / width, -1, 1);
    const isEnd = index + Math.sign(turned) < 0 || index + Math.sign(turned) >= count;
    if (!isEnd) touch.current.turned = turned;
    position.setValue(index + (isEnd ? turned / 4 : turned));
  };

  /** The middle of the page, which the picture grows from. */
  const middleOf = ({ nativeEvent: { pageX, pageY, locationX, locationY } }: GestureResponderEvent) =>
    ({ x: pageX - locationX + width / 2, y: pageY - locationY + height / 2 });

  const tap = (event: GestureResponderEvent) => {
    const isSecond = event.nativeEvent.timestamp - lastTap.current < BETWEEN_TAPS;
    lastTap.current = isSecond ? 0 : event.nativeEvent.timestamp;
    if (!isSecond || !aspect) return;
    if (zoom.current.scale > 1) return show(WHOLE, ZOOM);
    const middle = middleOf(event);
    const towards = (distance: number) => -distance * (BY_DOUBLE_TAP - 1);
    show(within({ scale: BY_DOUBLE_TAP, x: towards(start.current.x - middle.x), y: towards(start.current.y - middle.y) }), ZOOM);
  };

  const settle = () => {
    clearTimeout(longPress.current);
    const { turned, speed } = touch.current;
    const turns = Math.abs(turned) > FAR || (Math.abs(speed) > FAST && turned * speed < 0);
    if (turns) return onTurn(index + Math.sign(turned));
    Animated.timing(position, { toValue: index, duration: TURN, useNativeDriver: false }).start();
    show(within({ ...zoom.current, scale: Math.max(1, zoom.current.scale) }), ZOOM);
  };

  const handlers: GestureResponderHandlers = {
    // Nothing is taken here yet: a film's own buttons come first, until the finger moves.
    onStartShouldSetResponderCapture: (event) => {
      if (event.nativeEvent.touches.length < 2) begin(event);
      return false;
    },
    onStartShouldSetResponder: () => true,
    onMoveShouldSetResponder: (event) => Math.abs(fingersOf(event).x - start.current.x) > STILL,
    onResponderGrant: () => {
      clearTimeout(longPress.current);
      if (touch.current.isStill) longPress.current = setTimeout(onLongPress, LONG_PRESS);
    },
    onResponderMove: follow,
    onResponderRelease: (event) => {
      settle();
      if (touch.current.isStill) tap(event);
    },
    onResponderTerminate: settle,
  };
  return { handlers, transform: [{ translateX: shown.x }, { translateY: shown.y }, { scale: shown.scale }] };
}
