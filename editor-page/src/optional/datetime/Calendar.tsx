import { useLayoutEffect, useRef, useSyncExternalStore } from 'react';
import { placeMentionSuggestions } from '../../plugins/mention/placeMentionSuggestions';
import { optionId } from '../../plugins/suggestions/suggestionPlugin';
import classes from '../../styles/tools.module.css';
import { ToolButton } from '../ToolButton';
import type { DateSearch } from './DateSearch';

const WEEKDAYS = ['T2', 'T3', 'T4', 'T5', 'T6', 'T7', 'CN'];

/** The whole weeks in which the month lies. */
function daysAround(date: Date): Date[] {
  const first = new Date(date.getFullYear(), date.getMonth(), 1);
  const before = (first.getDay() + 6) % 7;
  const count = new Date(date.getFullYear(), date.getMonth() + 1, 0).getDate();
  const dayAt = (index: number) => new Date(date.getFullYear(), date.getMonth(), index + 1 - before);
  return Array.from({ length: Math.ceil((before + count) / 7) * 7 }, (_, index) => dayAt(index));
}

export function Calendar({ id, search }: { id: string; search: DateSearch }) {
  const date = useSyncExternalStore(search.subscribe, () => search.shown.items[0]);
  const popover = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => void (popover.current && placeMentionSuggestions(popover.current)));
  if (!date) return null;
  const monthAt = (by: number) => search.turnTo(new Date(date.getFullYear(), date.getMonth() + by, 1));
  return (
    <div ref={popover} className={classes.calendar} onMouseDown={(event) => event.preventDefault()}>
      <div className={classes.month}>
        <ToolButton label="Tháng trước" onPress={() => monthAt(-1)}>‹</ToolButton>
        {date.toLocaleDateString('vi', { month: 'long', year: 'numeric' })}
        <ToolButton label="Tháng sau" onPress={() => monthAt(1)}>›</ToolButton>
      </div>
      <div aria-hidden className={classes.week}>{WEEKDAYS.map((name) => <span key={name}>{name}</span>)}</div>
      <div id={id} role="listbox" aria-label="Chọn ngày" className={classes.week}>
        {daysAround(date).map((day) => {
          const isChosen = day.toDateString() === date.toDateString();
          return (
            <div
              key={day.getTime()}
              id={isChosen ? optionId(id, 0) : undefined}
              role="option"
              aria-selected={isChosen}
              aria-label={day.toLocaleDateString('vi', { dateStyle: 'long' })}
              className={isChosen ? classes.chosenDay : day.getMonth() === date.getMonth() ? classes.day : classes.otherDay}
              onClick={() => search.choose(day)}
            >
              {day.getDate()}
            </div>
          );
        })}
      </div>
    </div>
  );
}
