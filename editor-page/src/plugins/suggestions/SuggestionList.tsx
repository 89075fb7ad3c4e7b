import { useLayoutEffect, useRef, useSyncExternalStore, type PointerEvent, type ReactNode } from 'react';
import classes from '../../styles/mention.module.css';
import { placeMentionSuggestions } from '../mention/placeMentionSuggestions';
import { optionId } from './suggestionPlugin';
import type { Suggestions } from './Suggestions';

interface Props<Item extends object> {
  id: string;
  label: string;
  suggestions: Suggestions<Item>;
  keyOf(item: Item): string;
  children(item: Item): ReactNode;
}

/** A press must not take the caret out of the text. */
const keepFocus = (event: PointerEvent) => event.preventDefault();

export function SuggestionList<Item extends object>({ id, label, suggestions, keyOf, children: draw }: Props<Item>) {
  const { items, focused } = useSyncExternalStore(suggestions.subscribe, () => suggestions.shown);
  const list = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const place = () => list.current && placeMentionSuggestions(list.current);
    place();
    list.current?.children[focused]?.scrollIntoView({ block: 'nearest' });
    addEventListener('resize', place);
    return () => removeEventListener('resize', place);
  });
  if (items.length === 0) return null;
  return (
    <div ref={list} id={id} role="listbox" aria-label={label} className={classes.mentionSuggestions} onMouseDown={(event) => event.preventDefault()}>
      {items.map((item, index) => (
        <div
          key={keyOf(item)}
          id={optionId(id, index)}
          role="option"
          aria-selected={index === focused}
          className={index === focused ? classes.mentionSuggestionsEntryFocused : classes.mentionSuggestionsEntry}
          onPointerDown={keepFocus}
          onPointerEnter={({ pointerType }) => pointerType === 'mouse' && suggestions.focus(index)}
          onClick={() => suggestions.choose(item)}
        >
          {draw(item)}
        </div>
      ))}
    </div>
  );
}
