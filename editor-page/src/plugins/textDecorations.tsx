import type { ReactNode } from 'react';
import { entityTypes } from '../../../app/richText/document';
import { safeAddress } from '../../../app/base/links';
import { CompositeDecorator, type ContentBlock, type ContentState } from '../engine';
import type { EditorPlugin } from '../host/plugin';
import classes from '../styles/text.module.css';

type Found = (start: number, end: number) => void;

interface DecoratedProps {
  children: ReactNode;
  contentState: ContentState;
  entityKey: string;
}

/** For decorators: where characters stand for something of that type. */
export const findEntities = (type: string) => (block: ContentBlock, found: Found, content: ContentState) =>
  block.findEntityRanges((character) => {
    const key = character.getEntity();
    return key !== null && content.getEntity(key).getType() === type;
  }, found);

/** For screen readers and for copies; the page itself follows none. */
function Link({ children, contentState, entityKey }: DecoratedProps) {
  const { url, href } = contentState.getEntity(entityKey).getData();
  return (
    <a href={safeAddress(url ?? href)} target="_blank" rel="noopener noreferrer" data-type="entity" className={classes.link}>
      {children}
    </a>
  );
}

export const linkTextPlugin = (): EditorPlugin => ({
  decorators: [new CompositeDecorator([{ strategy: findEntities(entityTypes.link), component: Link }])],
});

const TAG = String.raw`\p{L}\p{M}\p{Nd}_\u05BE\u05F3\u05F4\u30FB\u00B7\u200C\u200D`;
const HASHTAG = new RegExp(String.raw`(?<![&${TAG}])[#＃](?![\uFE0F\u20E3])(?=[${TAG}]*[\p{L}\p{M}])[${TAG}]+(?![#＃${TAG}]|://)`, 'gu');

const findHashtags = (text: string) =>
  [...text.matchAll(HASHTAG)].map(({ index, 0: tag }) => ({ start: index, end: index + tag.length }));

const Hashtag = ({ children }: DecoratedProps) => <span className={classes.hashtag}>{children}</span>;

export const hashtagPlugin = (): EditorPlugin => ({
  decorators: [
    new CompositeDecorator([
      { strategy: (block, found) => findHashtags(block.getText()).forEach(({ start, end }) => found(start, end)), component: Hashtag },
    ]),
  ],
});
