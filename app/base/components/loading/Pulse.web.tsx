import { StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { useInSight } from '../useInSight';

/** Runs in the browser's own compositor, as the phone's runs in its own. */
export const Pulse = ({ style, ...rest }: ViewProps) => <View {...rest} style={[style, useInSight() && styles.pulse]} />;

const isReduced = matchMedia('(prefers-reduced-motion: reduce)').matches;
const styles = StyleSheet.create({
  pulse: isReduced
    ? {}
    : ({
        animationKeyframes: [{ from: { opacity: 1 }, to: { opacity: 0.5 } }],
        animationDuration: '700ms',
        animationDirection: 'alternate',
        animationIterationCount: 'infinite',
      } as ViewStyle),
});
