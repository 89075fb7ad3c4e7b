import type { ReactNode } from 'react';
import { selectedBlock, type EditorState } from '../../engine';
import { Icon } from '../../Icon';
import { clearStyles, sharedStyles, toggleBlockType, toggleInlineStyle } from '../../operations/inlineStyles';
import { ToolButton, type ToolProps } from '../ToolButton';

export const createEditorInlineStyleButton = ({ style, label, children }: { style: string; label: string; children: ReactNode }) =>
  function InlineStyleButton({ state, access }: ToolProps) {
    return (
      <ToolButton
        label={label}
        isActive={sharedStyles(state).includes(style)}
        onPress={() => access.edit((last) => toggleInlineStyle(last, style))}
      >
        {children}
      </ToolButton>
    );
  };

/** Plain paragraphs stand on the left. */
const shownTypeOf = (state: EditorState) => selectedBlock(state).getType().replace('unstyled', 'text-align:left');

export const createEditorBlockStyleButton = ({ blockType, label, children }: { blockType: string; label: string; children: ReactNode }) =>
  function BlockTypeButton({ state, access }: ToolProps) {
    return (
      <ToolButton
        label={label}
        isActive={shownTypeOf(state) === blockType}
        onPress={() => access.edit((last) => toggleBlockType(last, blockType))}
      >
        {children}
      </ToolButton>
    );
  };

export const inlineStyleButtons = [
  { style: 'BOLD', label: 'Đậm', children: <b>B</b> },
  { style: 'ITALIC', label: 'Nghiêng', children: <b><i>I</i></b> },
  { style: 'UNDERLINE', label: 'Gạch chân', children: <b><u>U</u></b> },
  { style: 'STRIKE', label: 'Gạch ngang', children: <s style={{ fontSize: '7pt' }}>abc</s> },
  { style: 'CODE', label: 'Mã', children: <b>&lt;&gt;</b> },
].map(createEditorInlineStyleButton);

export const blockTypes = [
  { blockType: 'header-one', label: 'Tiêu đề 1', children: 'H1' },
  { blockType: 'header-two', label: 'Tiêu đề 2', children: 'H2' },
  { blockType: 'unordered-list-item', label: 'Danh sách', children: <Icon path="M9 6h12M9 12h12M9 18h12M4 6h.1M4 12h.1M4 18h.1" /> },
  { blockType: 'ordered-list-item', label: 'Danh sách đánh số', children: <Icon path="M10 6h11M10 12h11M10 18h11M4 4v5M3 15h3l-3 5h3" /> },
  { blockType: 'blockquote', label: 'Trích dẫn', children: <Icon path="M9 7H5v5h4c0 3-1 4-3 5M19 7h-4v5h4c0 3-1 4-3 5" /> },
  { blockType: 'code-block', label: 'Khối mã', children: <Icon path="M8 6l-6 6 6 6M16 6l6 6-6 6" /> },
  { blockType: 'text-align:left', label: 'Căn trái', children: <Icon path="M3 5h18M3 10h12M3 15h18M3 20h12" /> },
  { blockType: 'text-align:center', label: 'Căn giữa', children: <Icon path="M3 5h18M6 10h12M3 15h18M6 20h12" /> },
  { blockType: 'text-align:right', label: 'Căn phải', children: <Icon path="M3 5h18M9 10h12M3 15h18M9 20h12" /> },
  { blockType: 'text-align:justify', label: 'Căn đều', children: <Icon path="M3 4h18M3 8h18M3 12h18M3 16h18M3 20h18" /> },
];
export const blockTypeButtons = blockTypes.map(createEditorBlockStyleButton);

export const ClearAllStylesButton = ({ access }: ToolProps) => (
  <ToolButton label="Xóa định dạng" onPress={() => access.edit(clearStyles)}>
    <Icon path="M4 15l9-9 7 7-7 7H8zM8 20h13M9 10l7 7" />
  </ToolButton>
);
