import type { EditorAccess, EditorPlugin } from '../../host/plugin';
import { addEmojiFromUnicode } from '../../plugins/emoji/emojiInText';
import { EmojiSelect } from './EmojiSelect';

export function emojiSelectPlugin(): EditorPlugin {
  let access: EditorAccess;
  return {
    initialize: (given) => void (access = given),
    Overlay: () => <EmojiSelect onChoose={(text) => access.edit((state) => addEmojiFromUnicode(state, text))} />,
  };
}
