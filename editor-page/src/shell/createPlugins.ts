import type { EditorPlugin } from '../host/plugin';
import { blockBreakoutPlugin } from '../plugins/blockBreakoutPlugin';
import { blockStylePlugin } from '../plugins/blockStylePlugin';
import { emojiPlugin } from '../plugins/emoji/emojiPlugin';
import { inlineStylePlugin, standardKeysPlugin } from '../plugins/inlineStylePlugin';
import { mentionPlugin } from '../plugins/mention/mentionPlugin';
import type { MentionSearch } from '../plugins/mention/MentionSearch';
import { hashtagPlugin, linkTextPlugin } from '../plugins/textDecorations';

/** In the order in which they are asked. */
export const createPlugins = (mentionSearch: MentionSearch): readonly EditorPlugin[] => [
  mentionPlugin(mentionSearch),
  standardKeysPlugin(),
  inlineStylePlugin(),
  blockStylePlugin(),
  blockBreakoutPlugin(),
  // What somebody made a link or an emoji of is no hashtag.
  linkTextPlugin(),
  emojiPlugin(),
  hashtagPlugin(),
];
