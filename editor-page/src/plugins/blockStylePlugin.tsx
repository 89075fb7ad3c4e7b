import type { KeyboardEvent } from 'react';
import { DEEPEST } from '../../../app/richText/lists';
import { RichUtils } from '../engine';
import type { BlockGroup, EditorAccess, EditorPlugin } from '../host/plugin';
import classes from '../styles/blocks.module.css';

const classOfType = new Map<string, string | undefined>([
  ['header-one', classes.headerOne],
  ['header-two', classes.headerTwo],
  ['blockquote', classes.blockquote],
  ['code-block', classes.codeBlock],
  ['atomic', classes.atomic],
  ...['header-three', 'header-four', 'header-five', 'header-six', 'unordered-list-item', 'ordered-list-item'].map((type) => [type, undefined] as const),
  // Other clients write the second form.
  ...[':', '-'].flatMap((mark) =>
    (['Center', 'Right', 'Justify'] as const).map((side) => [`text-align${mark}${side.toLowerCase()}`, classes[`textAlign${side}`]] as const),
  ),
]);

/** One box around all lines. */
const code: BlockGroup = {
  name: 'code',
  component: ({ children, 'data-offset-key': offsetKey }) => <div className={classes.code} data-offset-key={offsetKey}>{children}</div>,
};

export function blockStylePlugin(): EditorPlugin {
  let access: EditorAccess;
  return {
    initialize: (given) => void (access = given),
    blockStyleFn: (block) => (classOfType.has(block.getType()) ? classOfType.get(block.getType()) : classes.textAlignLeft),
    blockGroupsFn: (block) => (block.getType() === 'code-block' ? [code] : undefined),
    /** List items go in and out by it; elsewhere the key does its usual work. */
    onTab(event: KeyboardEvent) {
      const state = access.getEditorState();
      const changed = RichUtils.onTab(event, state, DEEPEST);
      if (changed !== state) access.setEditorState(changed);
    },
  };
}
