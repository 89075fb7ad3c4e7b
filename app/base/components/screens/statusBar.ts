import { Animated, StatusBar } from 'react-native';
import { isDarkTheme } from '../../../contants/styles';
import { isAndroid } from '../../../platform/app';

const STATUS_BAR_HEIGHT = 22;

const animate = (value: Animated.Value, toValue: number, duration: number) =>
  Animated.timing(value, { toValue, duration, useNativeDriver: false }).start();

export function showStatusBar(height: Animated.Value) {
  StatusBar.setHidden(false, 'slide');
  animate(height, STATUS_BAR_HEIGHT, 100);
}

export function hiddenStatusBar(height: Animated.Value) {
  StatusBar.setHidden(true, 'slide');
  animate(height, 0, 200);
}

/** `height` follows the bar, for screens that leave room for it. */
export function setTranslucentStatusBar(isTranslucent: boolean, color?: string, height?: Animated.Value) {
  if (color) StatusBar.setBackgroundColor(color);
  if (isAndroid) StatusBar.setTranslucent(isTranslucent);
  if (height) (isTranslucent ? hiddenStatusBar : showStatusBar)(height);
}

export function setAppStatusBar(theme: string | undefined) {
  const isDark = isDarkTheme(theme);
  StatusBar.setBarStyle(isDark ? 'light-content' : 'dark-content');
  setTranslucentStatusBar(true, isDark ? '#072f5b' : 'rgba(255,255,255,0.9)');
}
