import type { LegendListRef } from '@legendapp/list/react-native';
import { useEffect, useEffectEvent, useRef, type RefObject } from 'react';
import { useSelector } from 'react-redux';
import type { Id, RootState } from '../../../../base/types';
import { threadMessageIdsSelector } from '../../../selectors';

/**
 * The list asks for older messages once when its beginning comes near. A page can hold only what is shown already:
 * nothing changes then, and the list wouldn't ask again.
 */
export function useOlderMessages(threadId: Id, count: number, list: RefObject<LegendListRef | null>, getOlder: () => void) {
  const loadedSince = useSelector((state: RootState) => threadMessageIdsSelector.getInfo(state, threadId, 'minScore'));
  const counted = useRef(count);
  const goOn = useEffectEvent(() => {
    const { scroll = Infinity, scrollLength = 0 } = list.current?.getState() ?? {};
    if (count === counted.current && scroll < scrollLength) getOlder();
    counted.current = count;
  });
  useEffect(() => goOn(), [loadedSince]);
}
