import type { KeyboardEvent } from 'react';
import type { EditorPlugin } from '../../host/plugin';
import type { Suggestions } from './Suggestions';

export const optionId = (listId: string, index: number) => `${listId}-${index}`;

/** The keys of an open list. With nothing suggested, every key does its usual work. */
export function suggestionPlugin<Item extends object>(suggestions: Suggestions<Item>, listId: string): EditorPlugin {
  const taking = (act: () => boolean) => (event: KeyboardEvent) => {
    const isTaken = act();
    if (isTaken) event.preventDefault();
    return isTaken;
  };
  return {
    initialize: (access) => suggestions.initialize(access),
    subscribe: suggestions.subscribe,
    onChange(state) {
      suggestions.watch(state);
      return state;
    },
    onComposition: () => suggestions.watch(),
    onDownArrow: taking(() => suggestions.move(1)),
    onUpArrow: taking(() => suggestions.move(-1)),
    onEscape: taking(() => suggestions.escape()),
    onTab: taking(() => suggestions.choose()),
    handleReturn: () => (suggestions.choose() ? 'handled' : 'not-handled'),
    getAccessibilityProps() {
      const { items, focused } = suggestions.shown;
      return { ariaAutoComplete: 'list', ...(items.length > 0 && { ariaControls: listId, ariaActiveDescendantID: optionId(listId, focused) }) };
    },
  };
}
