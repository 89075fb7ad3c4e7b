import { EntryLoadingPlaceholder, NotLoaded } from '../../base/components';
import { ContentUnavailable } from './ContentUnavailable';
import type { Asking } from './useOpened';

interface Props {
  asking: Asking;
  onRetry: () => void;
}

/** Stands in the place of what a screen is about until it is there, and tells if it never will be. */
export function NotOpened({ asking, onRetry }: Props) {
  if (asking === 'asking') return <EntryLoadingPlaceholder />;
  return asking === 'lost' ? <NotLoaded text="Không tải được nội dung này." onRetry={onRetry} /> : <ContentUnavailable />;
}
