import { StyleSheet } from 'react-native';
import { awaited_gray } from '../../../contants/styles';
import { Pulse } from './Pulse';

/** Stands where a text will come. */
export const LoadingTextPlaceholder = ({ width = 100 }: { width?: number }) => (
  <Pulse style={[styles.bar, { width }]} />
);

const styles = StyleSheet.create({
  bar: { height: 20, borderRadius: 10, maxWidth: '100%', backgroundColor: awaited_gray },
});
