import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { Id } from '../../../../base/types';
import type { MessageRow, Row } from './rows';

interface Options {
  rows: Row[];
  meId: Id;
  /** Whether the newest messages are out of sight. */
  isAway: () => boolean;
  showNewest: () => void;
}

const isMessage = (row: Row): row is MessageRow => row.kind === 'message';

/** The latest message of others that came while the user was reading older ones. */
export function useNewMessages({ rows, meId, isAway, showNewest }: Options) {
  const [unseen, setUnseen] = useState<MessageRow>();
  const last = useRef<string>(undefined);

  const compare = useEffectEvent(() => {
    const newest = rows.findLast(isMessage);
    const place = rows.findLastIndex(({ key }) => key === last.current);
    const added = place < 0 ? [] : rows.slice(place + 1).filter(isMessage);
    last.current = newest?.key;
    if (added.length === 0 || !isAway()) return;
    // Whoever writes wants to see it.
    if (added.some(({ userId }) => userId === meId)) showNewest();
    else setUnseen(newest);
  });
  useEffect(() => compare(), [rows]);

  return { unseen, clearUnseen: () => setUnseen(undefined) };
}
