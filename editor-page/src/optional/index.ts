// What the app brings by itself, for pages that stand alone.
export { alignmentPlugin } from './alignmentPlugin';
export { datetimePlugin } from './datetime/datetimePlugin';
export { emojiSelectPlugin } from './emoji/emojiSelectPlugin';
export { emojiSuggestionsPlugin } from './emoji/emojiSuggestionsPlugin';
export { imagePlugin } from './imagePlugin';
export { linkifyPlugin } from './linkifyPlugin';
export { pastePlugin, pasteWithoutStylePlugin } from './pastePlugins';
export { toolbarPlugin } from './toolbar/toolbarPlugin';
export { undoPlugin } from './undoPlugin';
