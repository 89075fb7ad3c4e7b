import { rangeIn, selectedBlock, type EditorState } from '../../engine';
import { Suggestions } from '../../plugins/suggestions/Suggestions';
import { emojiList, insertEmojiByKey, type Emoji } from './emojiList';

const SHOWN = 9;

/** The emoji that is being named behind a ":". */
export class EmojiSearch extends Suggestions<Emoji> {
  protected find(before: string) {
    const [found, text = ''] = /(?<!\S):(\w*)$/.exec(before) ?? [];
    return found === undefined ? undefined : { text, begin: before.length - found.length };
  }

  protected itemsFor(text: string) {
    return emojiList.filter(({ name }) => `:${name}:`.includes(text.toLowerCase())).slice(0, SHOWN);
  }

  /** In place of the whole word. */
  protected insert(state: EditorState, { name }: Emoji) {
    const caret = state.getSelection().getStartOffset();
    const block = selectedBlock(state);
    const text = block.getText();
    const begin = this.find(text.slice(0, caret))?.begin ?? caret;
    const end = caret + /^\S*/.exec(text.slice(caret))![0].length;
    return insertEmojiByKey(state, name, rangeIn(block.getKey(), begin, end));
  }
}
