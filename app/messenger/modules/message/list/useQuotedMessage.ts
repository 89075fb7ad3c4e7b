import type { LegendListRef } from '@legendapp/list/react-native';
import { useCallback, useEffect, useState, type RefObject } from 'react';
import { useDispatch } from 'react-redux';
import type { Dispatch } from 'redux';
import type { Id, StoreAction } from '../../../../base/types';
import { messageUI } from '../../../actions';
import type { Row } from './rows';

const MARKED_FOR = 1600;

/** Leads to a message that another one quotes, however far back it is, and marks it for a moment. */
export function useQuotedMessage(threadId: Id, list: RefObject<LegendListRef | null>) {
  const dispatch = useDispatch<Dispatch<StoreAction>>();
  const [isLooking, setLooking] = useState(false);
  const [marked, setMarked] = useState<Id>();

  const showQuoted = useCallback((id: Id) => {
    const show = () => {
      setLooking(false);
      const rows: readonly Row[] = list.current?.getState().data ?? [];
      const row = rows.find((each) => each.kind === 'message' && each.id === id);
      void (row && list.current?.scrollToKey({ key: row.key, viewPosition: 0.5, animated: false }).then(() => setMarked(id)));
    };
    setLooking(true);
    // By the next frame the list holds what has been loaded.
    dispatch(messageUI.clickQuote(threadId, id, () => requestAnimationFrame(show)));
  }, [dispatch, list, threadId]);

  useEffect(() => {
    // The end of one mark may come before the next is drawn, and must not take that away.
    const timer = setTimeout(() => setMarked((now) => (now === marked ? undefined : now)), MARKED_FOR);
    return () => clearTimeout(timer);
  }, [marked]);

  return { showQuoted, marked, isLooking };
}
