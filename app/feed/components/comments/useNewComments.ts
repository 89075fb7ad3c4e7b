import type { LegendListRef } from '@legendapp/list/react-native';
import type { OrderedSet } from 'immutable';
import { useEffect, useEffectEvent, useRef, useState, type RefObject } from 'react';
import { isTemporaryId } from '../../../base/edgeState';
import { rowKeysOf } from '../../../base/serverIds';
import type { Id } from '../../../base/types';

/** Leads to new comments: to the user's own at once, to those of others only who has read up to there. Anybody else is told. */
export function useNewComments(ids: OrderedSet<Id>, list: RefObject<LegendListRef | null>) {
  const [unseen, setUnseen] = useState<Id>();
  const known = useRef(ids);
  const showNewest = () => void list.current?.scrollToEnd({ animated: false });
  const compare = useEffectEvent(() => {
    const newest = ids.first();
    const before = known.current;
    known.current = ids;
    // Pages bring several at once, and a comment that was sent only gets another id.
    if (!newest || before.has(newest) || ids.size !== before.size + 1) return;
    const { positionByKey, scroll = 0, scrollLength = 0 } = list.current?.getState() ?? {};
    const lastTop = before.isEmpty() ? undefined : positionByKey?.(rowKeysOf(before)(before.first()!));
    const isFollowed = lastTop !== undefined && lastTop < scroll + scrollLength;
    // A sent answer takes its quote off the field. The list settles in the new room first, and would stay where it was.
    if (isTemporaryId(newest) || isFollowed) requestAnimationFrame(showNewest);
    else if (!before.isEmpty()) setUnseen(newest);
  });
  useEffect(() => compare(), [ids]);
  const seeNewest = () => {
    setUnseen(undefined);
    showNewest();
  };
  const noteScroll = () => {
    if (unseen && list.current?.getState().isAtEnd) setUnseen(undefined);
  };
  return { unseen, seeNewest, noteScroll };
}
