/*
 * Renders one titled group of emoji buttons, or an empty box of about their height until the group
 * is to be drawn. A click reports the text of the emoji, while a press reports the emoji and its
 * button, if it has tones.
 */
import { memo } from 'react';
import classes from '../../styles/emojiSelect.module.css';
import { EmojiPicture } from './EmojiPicture';
import type { Emoji } from './emojiList';

/**
 * Serves only to reckon the kept height: 20 emojis make 3 rows, thus 7.5em. The popover finds its
 * active group by offsets, which depend on these heights.
 */
const COLUMNS = 8;

interface Props {
  title: string;
  emojis: Emoji[];
  /** Until it is first near, only its place is kept. */
  isDrawn: boolean;
  onChoose(text: string): void;
  /** An emoji that comes in several tones is being pressed. */
  onHold(emoji: Emoji, entry: HTMLElement): void;
}

/**
 * Memoized, so it renders again only when a prop changes; callers should pass callbacks that stay
 * the same.
 */
export const EmojiSelectGroup = memo(function EmojiSelectGroup({ title, emojis, isDrawn, onChoose, onHold }: Props) {
  return (
    <section aria-label={title} className={classes.emojiSelectPopoverGroup}>
      <div className={classes.emojiSelectPopoverGroupTitle}>{title}</div>
      <div className={classes.emojiSelectPopoverGroupList} style={isDrawn ? undefined : { height: `${2.5 * Math.ceil(emojis.length / COLUMNS)}em` }}>
        {isDrawn &&
          emojis.map((emoji) => (
            <button
              key={emoji.name}
              type="button"
              title={emoji.name}
              aria-label={emoji.name}
              className={classes.emojiSelectPopoverEntry}
              onPointerDown={({ currentTarget }) => emoji.tones.length > 0 && onHold(emoji, currentTarget)}
              onClick={() => onChoose(emoji.text)}
            >
              <EmojiPicture text={emoji.text} />
            </button>
          ))}
      </div>
    </section>
  );
});
