/*
 * Joins the general suggestion plugin to a search for emoji, and draws each match as its picture
 * and its short name between colons.
 */
import type { EditorPlugin } from '../../host/plugin';
import { SuggestionList } from '../../plugins/suggestions/SuggestionList';
import { suggestionPlugin } from '../../plugins/suggestions/suggestionPlugin';
import classes from '../../styles/mention.module.css';
import { EmojiPicture } from './EmojiPicture';
import { EmojiSearch } from './EmojiSearch';

const LIST_ID = 'emoji-suggestions';

export function emojiSuggestionsPlugin(): EditorPlugin {
  // One search for each plugin, shared by the plugin's handlers and the list, so that both work on
  // the same suggestions.
  const search = new EmojiSearch();
  return {
    ...suggestionPlugin(search, LIST_ID),
    Overlay: () => (
      <SuggestionList id={LIST_ID} label="Biểu tượng cảm xúc" suggestions={search} keyOf={({ name }) => name}>
        {({ name, text }) => (
          <>
            <EmojiPicture text={text} />
            <span className={classes.mentionSuggestionsEntryText}>:{name}:</span>
          </>
        )}
      </SuggestionList>
    ),
  };
}
