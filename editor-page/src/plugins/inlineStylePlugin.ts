import type { CSSProperties, KeyboardEvent } from 'react';
import { EditorState, RichUtils } from '../engine';
import type { EditorAccess, EditorPlugin } from '../host/plugin';
import { changeStyles, currentStyles, toggleInlineStyleMultiValue } from '../operations/inlineStyles';

const colorKeys: Record<number, string> = { 66: 'black', 68: 'red', 69: 'red-strike', 88: 'blue' };
const colors = new Set(['black', 'red', 'blue']);
const LARGEST = '96pt';

/** Documents may come from anybody, so no value can do more than its own style. */
const looks: [attribute: string, look: (value: string) => CSSProperties][] = [
  ['color:', (value) => ({ color: value })],
  ['background:', (value) => ({ backgroundColor: value })],
  ['font-family:', (value) => ({ fontFamily: value })],
  ['font-size:', (value) => ({ fontSize: `min(${/^\d+$/.test(value) ? `${value}pt` : value}, ${LARGEST})` })],
];

export function inlineStylePlugin(): EditorPlugin {
  let access: EditorAccess;
  return {
    initialize: (given) => void (access = given),
    customStyleMap: {
      STRIKE: { textDecoration: 'line-through' },
      CODE: { backgroundColor: 'rgba(0, 0, 0, 0.05)', fontFamily: '"Inconsolata", "Menlo", "Consolas", monospace', fontSize: 16, padding: 2 },
    },
    customStyleFn(styles) {
      return Object.assign(
        {},
        ...looks.map(([attribute, look]) => {
          const style = styles.find((name) => name!.startsWith(attribute));
          return style && look(style.slice(attribute.length));
        }),
      );
    },
    keyBindingFn: ({ altKey, keyCode }: KeyboardEvent) => (altKey ? colorKeys[keyCode] : undefined),
    handleKeyCommand(command, state) {
      const changed = colors.has(command) ? toggleInlineStyleMultiValue(state, 'color', command) : command === 'red-strike' && toggleRedStrike(state);
      if (!changed) return 'not-handled';
      access.setEditorState(changed);
      return 'handled';
    },
  };
}

/** Both at once, for what is to be left out. */
function toggleRedStrike(state: EditorState) {
  const current = currentStyles(state);
  const removed = current.filter((style) => style === 'STRIKE' || style.startsWith('color:'));
  return changeStyles(state, removed, ['color:red', 'STRIKE'].filter((style) => !current.includes(style)));
}

/** Bold, italic and the like by their usual keys, and deleting. */
export function standardKeysPlugin(): EditorPlugin {
  let access: EditorAccess;
  return {
    initialize: (given) => void (access = given),
    handleKeyCommand(command, state) {
      const changed = RichUtils.handleKeyCommand(state, command);
      if (!changed) return 'not-handled';
      access.setEditorState(changed);
      return 'handled';
    },
  };
}
