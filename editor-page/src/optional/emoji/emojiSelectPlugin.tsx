import type { EditorAccess, EditorPlugin } from '../../host/plugin';
import { addEmojiFromUnicode } from '../../plugins/emoji/emojiInText';
import { EmojiSelect } from './EmojiSelect';

export function emojiSelectPlugin(): EditorPlugin {
  let access: EditorAccess;
  // One for good: with another for each letter, all emoji would be drawn anew.
  const choose = (text: string) => access.edit((state) => addEmojiFromUnicode(state, text));
  return {
    initialize: (given) => void (access = given),
    Overlay: () => <EmojiSelect onChoose={choose} />,
  };
}
