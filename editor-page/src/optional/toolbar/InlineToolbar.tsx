import { useLayoutEffect, useRef, useState } from 'react';
import type { EditorState } from '../../engine';
import { Icon } from '../../Icon';
import classes from '../../styles/tools.module.css';
import { ToolButton, type ToolProps } from '../ToolButton';
import { BackgroundButton, TextColorButton } from './ColorButton';
import { LinkDialog } from './LinkDialog';
import { mouseSelectionPoint } from './mouseSelectionPoint';
import { ClearAllStylesButton, inlineStyleButtons } from './styleButtons';
import { FontFamilyDropdown, FontSizeDropdown } from './StyleDropdown';

const GAP = 15;
const MARGIN = 3;

/** Not for a line's end alone, which has no look. */
export function shouldShowToolbar(state: EditorState): boolean {
  const selection = state.getSelection();
  const content = state.getCurrentContent();
  const start = selection.getStartKey();
  const isLineEnd =
    selection.getStartOffset() === content.getBlockForKey(start).getLength()
    && selection.getEndOffset() === 0
    && content.getKeyAfter(start) === selection.getEndKey();
  return selection.getHasFocus() && !selection.isCollapsed() && !isLineEnd;
}

function place(toolbar: HTMLElement) {
  const selection = getSelection();
  const { left, top, height } =
    mouseSelectionPoint.isMouseSelection || !selection?.rangeCount
      ? { ...mouseSelectionPoint, height: 0 }
      : selection.getRangeAt(0).getBoundingClientRect();
  const above = top - GAP - toolbar.offsetHeight;
  toolbar.style.left = `${Math.max(0, Math.min(left, document.body.clientWidth - MARGIN - toolbar.offsetWidth))}px`;
  toolbar.style.top = `${(above >= 0 ? above : top + height + GAP) + scrollY}px`;
}

export function InlineToolbar({ state, access }: ToolProps) {
  const toolbar = useRef<HTMLDivElement>(null);
  const [isLinkAsked, setLinkAsked] = useState(false);
  useLayoutEffect(() => void (toolbar.current && place(toolbar.current)));
  const tools = { state, access };
  return (
    <>
      {shouldShowToolbar(state) && (
        <div ref={toolbar} role="toolbar" aria-label="Định dạng chữ" className={classes.toolbar}>
          <div className={classes.row}>
            <FontFamilyDropdown {...tools} />
            <FontSizeDropdown {...tools} />
          </div>
          <div className={classes.row}>
            {inlineStyleButtons.map((Button, index) => <Button key={index} {...tools} />)}
            <TextColorButton {...tools} />
            <BackgroundButton {...tools} />
            <ToolButton label="Đường dẫn" onPress={() => setLinkAsked(true)}>
              <Icon path="M10 14a4 4 0 0 0 6 0l3-3a4 4 0 0 0-6-6l-1 1M14 10a4 4 0 0 0-6 0l-3 3a4 4 0 0 0 6 6l1-1" />
            </ToolButton>
            <ClearAllStylesButton {...tools} />
          </div>
        </div>
      )}
      {isLinkAsked && <LinkDialog access={access} onClose={() => setLinkAsked(false)} />}
    </>
  );
}
