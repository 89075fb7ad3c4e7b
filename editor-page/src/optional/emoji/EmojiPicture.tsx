import { lookOf } from '../../plugins/emoji/emojiPlugin';
import classes from '../../styles/emojiSelect.module.css';

/** Its characters where there is no picture, as for the tones of skin. */
export const EmojiPicture = ({ text }: { text: string }) => {
  const { className, style } = lookOf(text);
  return (
    <span aria-hidden className={className ?? classes.character} style={style}>
      {text}
    </span>
  );
};
