import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { Id } from '../../../../base/types';
import type { MessageRow, Row } from './rows';

interface Options {
  rows: Row[];
  meId: Id;
  showNewest: () => void;
}

const isMessage = (row: Row): row is MessageRow => row.kind === 'message';

/** The latest message of others that came while the user was reading older ones. */
export function useNewMessages({ rows, meId, showNewest }: Options) {
  const [unseen, setUnseen] = useState<MessageRow>();
  const isAway = useRef(false);
  /** What has come since the end was last in sight. The list tells of its moves late: one may hide this already. */
  const latest = useRef<MessageRow>(undefined);
  const last = useRef<string>(undefined);

  const tell = () => {
    // Whoever writes wants to see it.
    if (latest.current?.userId === meId) showNewest();
    else setUnseen(latest.current);
  };

  const compare = useEffectEvent(() => {
    const newest = rows.findLast(isMessage);
    const place = rows.findLastIndex(({ key }) => key === last.current);
    const added = place < 0 ? [] : rows.slice(place + 1).filter(isMessage);
    last.current = newest?.key;
    if (added.length === 0) return;
    latest.current = added.findLast(({ userId }) => userId === meId) ?? newest;
    if (isAway.current) tell();
  });
  useEffect(() => compare(), [rows]);

  const noteMove = (isEndOutOfSight: boolean) => {
    isAway.current = isEndOutOfSight;
    if (!isEndOutOfSight) latest.current = undefined;
    tell();
  };
  return { unseen, noteMove };
}
