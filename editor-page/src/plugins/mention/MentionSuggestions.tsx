import { useLayoutEffect, useRef, useSyncExternalStore, type PointerEvent } from 'react';
import classes from '../../styles/mention.module.css';
import type { MentionSearch } from './MentionSearch';
import { placeMentionSuggestions } from './placeMentionSuggestions';

export const LIST_ID = 'mention-suggestions';
export const optionId = (index: number) => `mention-option-${index}`;

/** A press must not take the caret out of the text. */
const keepFocus = (event: PointerEvent) => event.preventDefault();

export function MentionSuggestions({ search }: { search: MentionSearch }) {
  const { people, focused } = useSyncExternalStore(search.subscribe, () => search.suggestions);
  const list = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => {
    const place = () => list.current && placeMentionSuggestions(list.current);
    place();
    list.current?.children[focused]?.scrollIntoView({ block: 'nearest' });
    addEventListener('resize', place);
    return () => removeEventListener('resize', place);
  });
  if (people.length === 0) return null;
  return (
    <div ref={list} id={LIST_ID} role="listbox" aria-label="Người được nhắc đến" className={classes.mentionSuggestions} onMouseDown={(event) => event.preventDefault()}>
      {people.map((person, index) => (
        <div
          key={person.id}
          id={optionId(index)}
          role="option"
          aria-selected={index === focused}
          className={index === focused ? classes.mentionSuggestionsEntryFocused : classes.mentionSuggestionsEntry}
          onPointerDown={keepFocus}
          onPointerEnter={({ pointerType }) => pointerType === 'mouse' && search.focus(index)}
          onClick={() => search.choose(person)}
        >
          {person.avatar && <img src={person.avatar} alt="" className={classes.mentionSuggestionsEntryAvatar} />}
          <span className={classes.mentionSuggestionsEntryText}>
            {person.fullName} ({person.account})
          </span>
        </div>
      ))}
    </div>
  );
}
