import type { LegendListRef } from '@legendapp/list/react-native';
import { useCallback, useState, type RefObject } from 'react';
import { drawnRows, type Row } from './rows';

// Older messages come between a day's name and the first message below it, which may lose its sender's name to them:
// what stays as it was holds its place.
const place = { data: true, size: true, shouldRestorePosition: (row: Row) => drawnRows.has(row) };
const HOLDING = {
  end: { maintainScrollAtEnd: { animated: false }, maintainVisibleContentPosition: place },
  /** Until one is at the end again. */
  place: { maintainScrollAtEnd: false, maintainVisibleContentPosition: place },
  /** What a message grows by goes below what is being read of it, and pushes the rows there away. */
  growing: { maintainScrollAtEnd: false, maintainVisibleContentPosition: { ...place, size: false } },
} as const;

/** What of the list stays where it is when something in it changes. */
export function useStay(list: RefObject<LegendListRef | null>) {
  const [held, setHeld] = useState<keyof typeof HOLDING>('end');
  const stay = useCallback(() => {
    setHeld('growing');
    // A list that has just opened at its end goes back there for a moment, unless it was told to be somewhere else.
    if (list.current) void list.current.scrollToOffset({ offset: list.current.getState().scroll, animated: false });
  }, [list]);
  const noteScroll = (isAway: boolean) => setHeld((before) => (isAway && before !== 'end' ? 'place' : 'end'));
  return { holding: HOLDING[held], stay, noteScroll };
}
