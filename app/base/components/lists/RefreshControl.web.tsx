import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type GestureResponderEvent, type RefreshControlProps } from 'react-native';

const FAR_ENOUGH = 64;

// Pulled down, the page would load anew.
document.documentElement.style.overscrollBehaviorY = 'none';

const heightOf = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.touches[0]?.pageY ?? 0;

/** Lies around a scroll view and asks for news when a finger pulls its top down. */
export function RefreshControl({ refreshing, onRefresh, progressViewOffset = 0, tintColor, children }: RefreshControlProps) {
  const [start, setStart] = useState<number>();
  const [pulled, setPulled] = useState(0);

  const begin = (event: GestureResponderEvent) => {
    const scroller = (event.currentTarget as unknown as HTMLElement).lastElementChild;
    setStart(scroller?.scrollTop === 0 ? heightOf(event) : undefined);
  };
  const move = (event: GestureResponderEvent) => {
    if (start !== undefined) setPulled(Math.min(FAR_ENOUGH, Math.max(0, (heightOf(event) - start) / 2)));
  };
  const end = () => {
    if (pulled >= FAR_ENOUGH && !refreshing) onRefresh?.();
    setStart(undefined);
    setPulled(0);
  };

  const distance = refreshing ? FAR_ENOUGH : pulled;
  return (
    <View style={styles.frame} onTouchStart={begin} onTouchMove={move} onTouchEnd={end} onTouchCancel={() => setPulled(0)}>
      {distance > 0 && (
        <View style={[styles.sign, { top: progressViewOffset + distance - 48, opacity: distance / FAR_ENOUGH }]}>
          <ActivityIndicator color={tintColor} accessibilityLabel="Đang tải" />
        </View>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flexGrow: 1, flexShrink: 1, overflow: 'hidden' },
  sign: {
    position: 'absolute',
    zIndex: 1,
    alignSelf: 'center',
    padding: 10,
    borderRadius: 20,
    backgroundColor: '#fff',
    boxShadow: '0 1px 4px #00000040',
  },
});
