import type { ReactNode } from 'react';
import { CompositeDecorator, type ContentBlock } from '../engine';
import type { EditorPlugin } from '../host/plugin';
import classes from '../styles/text.module.css';

const ADDRESS = /\b(?:https?|ftp):\/\/[-\w+&@#/%?=~|!:,.;]*[-\w+&@#/%=~|]/gi;

/** An address of several looks has been made something else of. */
function findAddresses(block: ContentBlock, found: (start: number, end: number) => void) {
  const characters = block.getCharacterList();
  for (const { index, 0: address } of block.getText().matchAll(ADDRESS)) {
    const end = index + address.length;
    if (characters.slice(index, end).every((character) => character === characters.get(index))) found(index, end);
  }
}

const Address = ({ decoratedText, children }: { decoratedText: string; children: ReactNode }) => (
  <a href={decoratedText} target="_self" data-type="linkify" className={classes.link}>
    {children}
  </a>
);

/** Draws addresses as links, which they don't become in the document. */
export const linkifyPlugin = (): EditorPlugin => ({
  decorators: [new CompositeDecorator([{ strategy: findAddresses, component: Address }])],
});
