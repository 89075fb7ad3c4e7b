import { useLayoutEffect, useRef } from 'react';
import { selectedBlock } from '../engine';
import type { EditorAccess, EditorPlugin } from '../host/plugin';
import { Icon } from '../Icon';
import { changeMedia, mediaOf } from '../plugins/media/operations';
import classes from '../styles/tools.module.css';
import { ToolButton, type ToolProps } from './ToolButton';

const GAP = 9;
const alignments = [
  ['default', 'Mặc định', 'M3 4h18M3 9h8v6H3zM3 20h18'],
  ['left', 'Bên trái', 'M3 4h18M3 9h8v6H3zM14 9h7M14 15h7M3 20h18'],
  ['center', 'Ở giữa', 'M3 4h18M8 9h8v6H8zM3 20h18'],
  ['right', 'Bên phải', 'M3 4h18M13 9h8v6h-8zM3 9h7M3 15h7M3 20h18'],
] as const;

/** Over the picture or film that is selected. */
function AlignmentTool({ state, access }: ToolProps) {
  const tool = useRef<HTMLDivElement>(null);
  const selection = state.getSelection();
  const block = selectedBlock(state);
  const key = block.getKey();
  const media = selection.isCollapsed() && selection.getHasFocus() ? mediaOf(state.getCurrentContent(), block) : undefined;
  useLayoutEffect(() => {
    const box = document.querySelector(`[data-block][data-offset-key="${key}-0-0"]`)?.querySelector('img, video')?.getBoundingClientRect();
    if (!tool.current || !box) return;
    const { offsetWidth, offsetHeight, style } = tool.current;
    style.left = `${Math.min(Math.max(box.left + box.width / 2 - offsetWidth / 2, 0), innerWidth - offsetWidth)}px`;
    style.top = `${Math.max(box.top - GAP - offsetHeight, 0) + scrollY}px`;
  });
  if (!media) return null;
  const { alignment = 'default', border = true } = media.data;
  const change = (data: object) => access.edit((last) => changeMedia(last, key, { ...data }));
  return (
    <div ref={tool} role="toolbar" aria-label="Vị trí" className={classes.toolbar}>
      {alignments.map(([name, label, path]) => (
        <ToolButton key={name} label={label} isActive={alignment === name} onPress={() => change({ alignment: name })}>
          <Icon path={path} />
        </ToolButton>
      ))}
      <ToolButton label="Đường viền" isActive={border !== false} onPress={() => change({ border: border === false })}>
        <Icon path="M4 4h16v16H4z" />
      </ToolButton>
    </div>
  );
}

export function alignmentPlugin(): EditorPlugin {
  let access: EditorAccess;
  return {
    initialize: (given) => void (access = given),
    Overlay: ({ editorState }) => <AlignmentTool state={editorState} access={access} />,
  };
}
