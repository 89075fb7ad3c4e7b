import type { ReactNode } from 'react';
import { entityTypes } from '../../../../app/richText/document';
import { CompositeDecorator } from '../../engine';
import type { EditorPlugin } from '../../host/plugin';
import classes from '../../styles/mention.module.css';
import { findEntities } from '../textDecorations';
import type { MentionSearch } from './MentionSearch';
import { LIST_ID, optionId } from './MentionSuggestions';

const MentionText = ({ children }: { children: ReactNode }) => (
  <span className={classes.mention} spellCheck={false}>
    {children}
  </span>
);

/** With nobody suggested, every key does its usual work. */
export function mentionPlugin(search: MentionSearch): EditorPlugin {
  return {
    initialize: (access) => search.initialize(access),
    onChange(state) {
      search.watch(state);
      return state;
    },
    onComposition: () => search.watch(),
    onDownArrow: (event) => search.move(1) && (event.preventDefault(), true),
    onUpArrow: (event) => search.move(-1) && (event.preventDefault(), true),
    onEscape: () => search.escape(),
    onTab: (event) => search.choose() && (event.preventDefault(), true),
    handleReturn: () => (search.choose() ? 'handled' : 'not-handled'),
    decorators: [new CompositeDecorator([{ strategy: findEntities(entityTypes.mention), component: MentionText }])],
    getAccessibilityProps: () => {
      const { people, focused } = search.suggestions;
      const isOpen = people.length > 0;
      return {
        ariaAutoComplete: 'list',
        ariaControls: isOpen ? LIST_ID : undefined,
        ariaActiveDescendantID: isOpen ? optionId(focused) : undefined,
      };
    },
  };
}
