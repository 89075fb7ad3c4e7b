import type { EditorPlugin } from '../host/plugin';
import { blockBreakoutPlugin } from '../plugins/blockBreakoutPlugin';
import { blockStylePlugin } from '../plugins/blockStylePlugin';
import { emojiPlugin } from '../plugins/emoji/emojiPlugin';
import { inlineStylePlugin, standardKeysPlugin } from '../plugins/inlineStylePlugin';
import { markdownPlugin } from '../plugins/markdownPlugin';
import { mediaPlugin } from '../plugins/media/mediaPlugin';
import { mentionPlugin } from '../plugins/mention/mentionPlugin';
import type { MentionSearch } from '../plugins/mention/MentionSearch';
import { hashtagPlugin, linkTextPlugin } from '../plugins/textDecorations';
import { tablePlugin } from '../table/tablePlugin';

/** Plug-ins beside the usual ones. A page holds the code of those alone that it names. */
export type PluginOption = Record<string, () => EditorPlugin>;

/** In the order in which they are asked. */
export const createPlugins = (mentionSearch: MentionSearch, pluginOption: PluginOption = {}): readonly EditorPlugin[] => [
  ...Object.values(pluginOption).map((create) => create()),
  mentionPlugin(mentionSearch),
  mediaPlugin(),
  blockBreakoutPlugin(),
  tablePlugin(),
  standardKeysPlugin(),
  inlineStylePlugin(),
  blockStylePlugin(),
  markdownPlugin(),
  // What somebody made a link or an emoji of is no hashtag.
  linkTextPlugin(),
  emojiPlugin(),
  hashtagPlugin(),
];
