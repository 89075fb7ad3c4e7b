import { useEffect, useReducer, useRef, type Ref } from 'react';
import { createPortal } from 'react-dom';
import type { EditorState } from '../engine';
import type { EditorPlugin } from '../host/plugin';
import { PluginEditor } from '../host/PluginEditor';
import type { MentionSearch } from '../plugins/mention/MentionSearch';
import { MentionSuggestions } from '../plugins/mention/MentionSuggestions';
import { TableOverlay } from '../table/TableOverlay';
import type { TableTools } from '../table/TableTools';

interface Props {
  ref: Ref<PluginEditor>;
  editorState: EditorState;
  onChange(state: EditorState): void;
  plugins: readonly EditorPlugin[];
  mentionSearch: MentionSearch;
  tableTools: TableTools;
  placeholder: string;
}

/** The editing surface: the editor, and what lies over it. */
export function EditorPluginShell({ ref, editorState, onChange, plugins, mentionSearch, tableTools, placeholder }: Props) {
  const outer = useRef<HTMLDivElement>(null);
  // The field tells screen readers which person is marked in the list.
  const [, redraw] = useReducer((round: number) => round + 1, 0);
  useEffect(() => mentionSearch.subscribe(redraw), [mentionSearch]);

  const content = editorState.getCurrentContent();
  // It would stand beside the mark of an empty list.
  const hidesPlaceholder = !content.hasText() && content.getFirstBlock().getType() !== 'unstyled';
  const focusBelowText = (target: EventTarget) => target === outer.current && outer.current.querySelector<HTMLElement>('[contenteditable]')?.focus();
  return (
    <div ref={outer} role="presentation" className={hidesPlaceholder ? 'mdqHidePlaceholder' : undefined} onClick={({ target }) => focusBelowText(target)}>
      <PluginEditor ref={ref} editorState={editorState} onChange={onChange} plugins={plugins} placeholder={placeholder} ariaLabel={placeholder || 'Nội dung'} />
      {createPortal(
        <>
          <MentionSuggestions search={mentionSearch} />
          <TableOverlay tools={tableTools} />
        </>,
        document.body,
      )}
    </div>
  );
}
