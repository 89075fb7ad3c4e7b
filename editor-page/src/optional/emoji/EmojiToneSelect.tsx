/*
 * Lists an emoji without a tone and in each of its tones, next to the pressed button. It is
 * mounted while the pointer is still down, so it listens on the window for the end of the press,
 * reports the tone found there, if any, and has itself closed.
 */
import { useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import classes from '../../styles/emojiSelect.module.css';
import { EmojiPicture } from './EmojiPicture';
import type { Emoji } from './emojiList';

export interface ToneChoice {
  emoji: Emoji;
  /** What is being pressed. */
  entry: HTMLElement;
}

interface Props extends ToneChoice {
  onChoose(text: string): void;
  onClose(): void;
}

/** Stays while the press lasts, and takes the tone over which it ends. */
export function EmojiToneSelect({ emoji, entry, onChoose, onClose }: Props) {
  const list = useRef<HTMLDivElement>(null);
  // Looks up the element by coordinates, since a touch pointer stays captured by the button where
  // the press began. The hit may be the picture, hence the climb to the item that carries
  // data-tone.
  const release = useEffectEvent(({ clientX, clientY }: PointerEvent) => {
    const text = document.elementFromPoint(clientX, clientY)?.closest<HTMLElement>('[data-tone]')?.dataset.tone;
    if (text) onChoose(text);
    onClose();
  });
  useEffect(() => {
    const end = (event: PointerEvent) => release(event);
    const names = ['pointerup', 'pointercancel'] as const;
    for (const name of names) addEventListener(name, end);
    return () => names.forEach((name) => removeEventListener(name, end));
  }, []);
  // Over the emoji, or under it where the list would leave the popover.
  useLayoutEffect(() => {
    const { offsetWidth, offsetHeight, offsetParent, style } = list.current!;
    const area = offsetParent!.getBoundingClientRect();
    const pressed = entry.getBoundingClientRect();
    // Centred on the button, then kept within the popover: a button 30 wide at 40 with a list 200
    // wide gives -45, which becomes 0.
    const left = pressed.left - area.left + (pressed.width - offsetWidth) / 2;
    const above = pressed.top - area.top - offsetHeight;
    style.left = `${Math.max(0, Math.min(left, area.width - offsetWidth))}px`;
    style.top = `${above >= 0 ? above : pressed.bottom - area.top}px`;
  }, [entry]);
  return (
    <div className={classes.emojiSelectPopoverToneSelect}>
      <div ref={list} role="listbox" aria-label="Màu da" className={classes.emojiSelectPopoverToneSelectList}>
        {[emoji.text, ...emoji.tones].map((text) => (
          <div key={text} role="option" aria-selected={false} aria-label={text} data-tone={text} className={classes.emojiSelectPopoverToneSelectItem}>
            <EmojiPicture text={text} />
          </div>
        ))}
      </div>
    </div>
  );
}
