/*
 * Shows a button that toggles a popover of grouped emoji, and passes the text of a chosen one to
 * onChoose. Scrolling the popover sets the active group, which gives the title and the marked nav
 * button, and decides which groups are drawn. A press on an emoji with tones starts a timer; if it
 * runs out before the pointer is released, the tone list opens for that emoji.
 */
import { useCallback, useEffect, useRef, useState, type UIEvent } from 'react';
import classes from '../../styles/emojiSelect.module.css';
import { EmojiPicture } from './EmojiPicture';
import { EmojiSelectGroup } from './EmojiSelectGroup';
import { EmojiToneSelect, type ToneChoice } from './EmojiToneSelect';
import { selectGroups, type Emoji } from './emojiList';

const TONE_SELECT_OPEN_DELAY = 500;

interface Props {
  onChoose(text: string): void;
}

/** A button that opens all emoji, by groups. */
export function EmojiSelect({ onChoose }: Props) {
  const [isOpen, setOpen] = useState(false);
  const select = useRef<HTMLDivElement>(null);
  useEffect(() => {
    // A click inside, such as on an emoji, leaves the popover open, so that several can be chosen
    // in a row.
    const close = ({ target }: Event) => !select.current?.contains(target as Node) && setOpen(false);
    addEventListener('click', close);
    return () => removeEventListener('click', close);
  }, []);
  return (
    <div ref={select} className={classes.emojiSelect} onMouseDown={(event) => event.preventDefault()}>
      {isOpen && <EmojiSelectPopover onChoose={onChoose} />}
      <button type="button" aria-label="Chọn biểu tượng cảm xúc" aria-expanded={isOpen} className={classes.emojiSelectButton} onClick={() => setOpen(!isOpen)}>
        ☺
      </button>
    </div>
  );
}

function EmojiSelectPopover({ onChoose }: Props) {
  const [activeGroup, setActiveGroup] = useState(0);
  // Groups are added but not taken out again while the popover is open, so scrolling back draws
  // nothing anew.
  const [drawn, setDrawn] = useState<ReadonlySet<number>>(new Set([0, 1]));
  const [toneChoice, setToneChoice] = useState<ToneChoice>();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const groups = useRef<HTMLDivElement>(null);
  const release = () => clearTimeout(timer.current);
  // Closing the popover in mid-press must stop the timer too.
  useEffect(() => release, []);

  // Keeps its identity, so that the memoized groups aren't rendered again whenever the active
  // group changes.
  const hold = useCallback((emoji: Emoji, entry: HTMLElement) => {
    timer.current = setTimeout(() => setToneChoice({ emoji, entry }), TONE_SELECT_OPEN_DELAY);
  }, []);

  function follow({ currentTarget }: UIEvent) {
    const sections = [...currentTarget.children] as HTMLElement[];
    // The last group whose top has been reached is active: with tops at 0, 300 and 700 and a
    // scrollTop of 300, two pass, which gives index 1. The extra pixel allows for fractional
    // scroll positions.
    const active = Math.max(sections.filter(({ offsetTop }) => offsetTop <= currentTarget.scrollTop + 1).length - 1, 0);
    setActiveGroup(active);
    // The next group is drawn ahead. At the last one, the set also takes an index that no group
    // has, which does no harm and ends the updates there.
    if (!drawn.has(active) || !drawn.has(active + 1)) setDrawn(new Set([...drawn, active, active + 1]));
  }

  return (
    <div
      className={classes.emojiSelectPopover}
      onPointerUp={release}
      onPointerCancel={release}
      onContextMenu={(event) => event.preventDefault()}
    >
      <div className={classes.emojiSelectPopoverTitle}>{selectGroups[activeGroup]!.title}</div>
      <div ref={groups} className={classes.emojiSelectPopoverGroups} onScroll={follow}>
        {selectGroups.map((group, index) => (
          <EmojiSelectGroup key={group.title} {...group} isDrawn={drawn.has(index)} onChoose={onChoose} onHold={hold} />
        ))}
      </div>
      <div className={classes.emojiSelectPopoverNav}>
        {selectGroups.map(({ title, icon }, index) => (
          <button
            key={title}
            type="button"
            aria-label={title}
            aria-pressed={index === activeGroup}
            className={index === activeGroup ? classes.emojiSelectPopoverNavEntryActive : classes.emojiSelectPopoverNavEntry}
            onClick={() => (groups.current!.scrollTop = (groups.current!.children[index] as HTMLElement).offsetTop)}
          >
            <EmojiPicture text={icon} />
          </button>
        ))}
      </div>
      {toneChoice && <EmojiToneSelect {...toneChoice} onChoose={onChoose} onClose={() => setToneChoice(undefined)} />}
    </div>
  );
}
