import { useLayoutEffect, useRef } from 'react';
import { selectedBlock } from '../../engine';
import { toggleBlockType } from '../../operations/inlineStyles';
import classes from '../../styles/tools.module.css';
import { ToolButton, type ToolProps } from '../ToolButton';
import { blockTypeButtons, blockTypes } from './styleButtons';

const DELAY = 100;
const ROW = 5;
/** Of the opened rows. */
const HEIGHT = 70;

interface Props extends ToolProps {
  isOpen: boolean;
  onOpen(isOpen: boolean): void;
}

/** Beside the paragraph with the caret: a button that shows what it is, and opens the others. */
export function BlockToolbar({ state, access, isOpen, onOpen }: Props) {
  const side = useRef<HTMLDivElement>(null);
  const pending = useRef<ReturnType<typeof setTimeout>>(undefined);
  const block = selectedBlock(state);
  useLayoutEffect(() => {
    const box = document.querySelector(`[data-block][data-offset-key="${block.getKey()}-0-0"]`)?.getBoundingClientRect();
    if (!side.current || !box) return;
    const top = box.top + (box.height - side.current.offsetHeight) / 2;
    side.current.style.top = `${top + scrollY}px`;
    side.current.classList.toggle(classes.opensBelow!, top < HEIGHT);
  });
  if (!state.getSelection().getHasFocus()) return null;

  // The way from the button to the others leads past its corner.
  const openSoon = (willOpen: boolean) => () => {
    clearTimeout(pending.current);
    pending.current = setTimeout(() => onOpen(willOpen), DELAY);
  };
  const type = block.getType();
  return (
    <div ref={side} role="toolbar" aria-label="Kiểu đoạn" className={classes.side} onMouseEnter={openSoon(true)} onMouseLeave={openSoon(false)}>
      {isOpen && (
        <div className={classes.blockTypes}>
          {[0, ROW].map((start) => (
            <div key={start} className={classes.row}>
              {blockTypeButtons.slice(start, start + ROW).map((Button, index) => <Button key={index} state={state} access={access} />)}
            </div>
          ))}
        </div>
      )}
      <ToolButton label="Kiểu đoạn" onPress={() => access.edit((last) => toggleBlockType(last, type))}>
        {blockTypes.find(({ blockType }) => blockType === type)?.children ?? '¶'}
      </ToolButton>
    </div>
  );
}
