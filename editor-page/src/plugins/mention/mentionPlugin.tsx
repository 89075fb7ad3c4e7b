import type { ReactNode } from 'react';
import { entityTypes } from '../../../../app/richText/document';
import { CompositeDecorator } from '../../engine';
import type { EditorPlugin } from '../../host/plugin';
import classes from '../../styles/mention.module.css';
import { SuggestionList } from '../suggestions/SuggestionList';
import { suggestionPlugin } from '../suggestions/suggestionPlugin';
import { findEntities } from '../textDecorations';
import type { MentionSearch } from './MentionSearch';

const LIST_ID = 'mention-suggestions';

const MentionText = ({ children }: { children: ReactNode }) => (
  <span className={classes.mention} spellCheck={false}>
    {children}
  </span>
);

export const mentionPlugin = (search: MentionSearch): EditorPlugin => ({
  ...suggestionPlugin(search, LIST_ID),
  decorators: [new CompositeDecorator([{ strategy: findEntities(entityTypes.mention), component: MentionText }])],
  Overlay: () => (
    <SuggestionList id={LIST_ID} label="Người được nhắc đến" suggestions={search} keyOf={({ id }) => id}>
      {({ avatar, fullName, account }) => (
        <>
          {avatar && <img src={avatar} alt="" className={classes.mentionSuggestionsEntryAvatar} />}
          <span className={classes.mentionSuggestionsEntryText}>
            {fullName} ({account})
          </span>
        </>
      )}
    </SuggestionList>
  ),
});
