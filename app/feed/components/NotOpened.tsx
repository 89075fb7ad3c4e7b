import { StyleSheet, View } from 'react-native';
import { EntryLoadingPlaceholder, NotLoaded } from '../../base/components';
import { COLUMN } from './column';
import { ContentUnavailable } from './ContentUnavailable';
import type { Asking } from './useOpened';

interface Props {
  asking: Asking;
  onRetry: () => void;
}

/** Stands in the place of what a screen is about until it is there, and tells if it never will be. */
export function NotOpened({ asking, onRetry }: Props) {
  if (asking === 'asking') return <View style={styles.column}><EntryLoadingPlaceholder /></View>;
  return asking === 'lost' ? <NotLoaded text="Không tải được nội dung này." onRetry={onRetry} /> : <ContentUnavailable />;
}

const styles = StyleSheet.create({ column: { width: '100%', maxWidth: COLUMN, alignSelf: 'center' } });
