import type { KeyboardEvent, ReactNode } from 'react';
import { CompositeDecorator, type ContentState } from '../../engine';
import type { EditorPlugin } from '../../host/plugin';
import { suggestionPlugin } from '../../plugins/suggestions/suggestionPlugin';
import { findEntities } from '../../plugins/textDecorations';
import classes from '../../styles/mention.module.css';
import { Calendar } from './Calendar';
import { DateSearch, datetimeEntityType } from './DateSearch';

const LIST_ID = 'datetime-suggestions';

interface DateProps {
  children: ReactNode;
  contentState: ContentState;
  entityKey: string;
}

const DatetimeText = ({ children, contentState, entityKey }: DateProps) => (
  <span
    className={classes.mention}
    spellCheck={false}
    data-datetime={new Date(contentState.getEntity(entityKey).getData().moment).getTime()}
  >
    {children}
  </span>
);

export function datetimePlugin(): EditorPlugin {
  const search = new DateSearch();
  const moving = (days: number) => (event: KeyboardEvent) => {
    const hasMoved = search.moveDays(days);
    if (hasMoved) event.preventDefault();
    return hasMoved;
  };
  return {
    ...suggestionPlugin(search, LIST_ID),
    onLeftArrow: moving(-1),
    onRightArrow: moving(1),
    decorators: [new CompositeDecorator([{ strategy: findEntities(datetimeEntityType), component: DatetimeText }])],
    Overlay: () => <Calendar id={LIST_ID} search={search} />,
  };
}
