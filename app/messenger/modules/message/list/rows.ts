import { OrderedSet } from 'immutable';
import { rowKeysOf } from '../../../../base/serverIds';
import type { Id, RootState } from '../../../../base/types';
import { SYSTEM_USER_ID } from '../../../ids';
import { isSystemLine } from '../../../messageText';
import {
  getDate, getHasConversation, getHasDateByThreadId, getHasSender, getMessage, getSender, getStateMessage, messagesSelector,
} from '../../../selectors';

export interface DayRow {
  kind: 'day';
  key: string;
  /** 0 for a day whose first message is still being sent. */
  time: number;
}

export interface MessageRow {
  kind: 'message';
  /** Stays the same when the server gives a sent message its own id. */
  key: string;
  id: Id;
  userId: Id;
  isFirst: boolean;
  isLast: boolean;
  /** The groups of the message tree that hold the message. */
  senderKey: string;
  conversationKey: string;
  dateKey: string;
}

export type Row = DayRow | MessageRow;
type Place = Pick<MessageRow, 'senderKey' | 'conversationKey' | 'dateKey' | 'userId'>;

const NONE: Row[] = [];

/** Rows that are drawn as they are now. A row that is to look otherwise is another object, and not among them yet. */
export const drawnRows = new WeakSet<Row>();

/**
 * Lays a thread's message tree out as rows, oldest first. Rows that look as before stay the same objects, so that a
 * new message among thousands draws only its own run again.
 */
export function createRowReader() {
  let tree: unknown;
  let thread: Id | undefined;
  let rows = NONE;
  let runs = new Map<string, { ids: OrderedSet<Id>; rows: MessageRow[] }>();
  let days = new Map<string, DayRow>();

  function readRun(state: RootState, place: Place): MessageRow[] {
    const ids = getMessage(state, place.senderKey) ?? OrderedSet<Id>();
    const before = runs.get(place.senderKey);
    if (before?.ids === ids) return before.rows;
    const placed = getStateMessage(state).get('time');
    const keyOf = rowKeysOf({ includes: (id) => placed.has(id) });
    const known = new Map(before?.rows.map((row) => [row.id, row]));
    // What the system tells of somebody stands between their messages, without their name and picture.
    const isLine = ids.toArray().map((id) => {
      const data = messagesSelector.get(state, id)?.get('data');
      return data !== undefined && isSystemLine(data);
    });
    return ids.toArray().map((id, index) => {
      const [isFirst, isLast] = [isLine[index - 1] !== isLine[index], isLine[index + 1] !== isLine[index]];
      const same = known.get(id);
      if (same?.isFirst === isFirst && same.isLast === isLast) return same;
      return { kind: 'message', key: keyOf(id), id, ...place, ...(isLine[index] && { userId: SYSTEM_USER_ID }), isFirst, isLast };
    });
  }

  return (state: RootState, threadId: Id): Row[] => {
    if (thread === threadId && tree === getStateMessage(state)) return rows;
    tree = getStateMessage(state);
    thread = threadId;
    const next: Row[] = [];
    const nextRuns: typeof runs = new Map();
    const nextDays: typeof days = new Map();
    getHasDateByThreadId(state, threadId)?.forEach((dateKey) => {
      const time = getDate(state, dateKey) ?? 0;
      const sameDay = days.get(dateKey);
      const day: DayRow = sameDay?.time === time ? sameDay : { kind: 'day', key: dateKey, time };
      nextDays.set(dateKey, day);
      next.push(day);
      getHasConversation(state, dateKey)?.forEach((conversationKey) => {
        getHasSender(state, conversationKey)?.forEach((senderKey) => {
          const userId = getSender(state, senderKey)?.get('id') ?? '';
          const run = readRun(state, { senderKey, conversationKey, dateKey, userId });
          nextRuns.set(senderKey, { ids: getMessage(state, senderKey) ?? OrderedSet(), rows: run });
          next.push(...run);
        });
      });
    });
    runs = nextRuns;
    days = nextDays;
    rows = next.length === rows.length && next.every((row, index) => row === rows[index]) ? rows : next;
    return rows;
  };
}
