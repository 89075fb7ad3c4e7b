import type { ReactNode } from 'react';
import { safeAddress } from '../../../../app/base/links';
import { entityTypes } from '../../../../app/richText/document';
import { CompositeDecorator, type ContentState } from '../../engine';
import type { EditorPlugin } from '../../host/plugin';
import classes from '../../styles/mention.module.css';
import { SuggestionList } from '../suggestions/SuggestionList';
import { suggestionPlugin } from '../suggestions/suggestionPlugin';
import { findEntities } from '../textDecorations';
import type { MentionSearch } from './MentionSearch';

const LIST_ID = 'mention-suggestions';

interface MentionProps {
  children: ReactNode;
  contentState: ContentState;
  entityKey: string;
}

/** Other clients write mentions that lead somewhere. */
function MentionText({ children, contentState, entityKey }: MentionProps) {
  const address = safeAddress(contentState.getEntity(entityKey).getData().link);
  const look = { className: classes.mention, spellCheck: false };
  return address ? <a {...look} href={address}>{children}</a> : <span {...look}>{children}</span>;
}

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
