import type { ComponentType, ReactNode } from 'react';
import { StyleSheet, View, type TextStyle } from 'react-native';
import { AppText } from '../../../base/components/texts/AppText';
import { ColorPicker } from './ColorPicker';
import { ToolButton, ToolIcon } from './ToolButton';
import { valueOf, type EditorTools } from './tools';

/** A style that letters have or haven't; it is on where all selected ones have it. */
export const createInlineStyleButton = (style: string, label: string, face: ReactNode) =>
  function InlineStyleButton({ invoke, report }: EditorTools) {
    const isOn = report.fillInlineStyle.includes(style);
    return <ToolButton label={label} isOn={isOn} onPress={() => invoke.tell('editorInsertInlineStyle', style)}>{face}</ToolButton>;
  };

/** What a paragraph is; pressed again, it is a plain one. */
export const createBlockStyleButton = (blockType: string, label: string, face: ReactNode) =>
  function BlockStyleButton({ invoke, report }: EditorTools) {
    const isOn = report.blockType === blockType;
    return <ToolButton label={label} isOn={isOn} onPress={() => invoke.tell('editorToggleBlockType', blockType)}>{face}</ToolButton>;
  };

const DEFAULT_COLOR = '#000000';

export const createColorSelectButton = (attribute: string, title: string, face: ReactNode) =>
  function ColorSelectButton({ invoke, report, open }: EditorTools) {
    const value = valueOf(report, attribute);
    const select = (color: string) => invoke.tell('editorInsertInlineStyleMultiValue', attribute, color);
    return (
      <ToolButton
        label={title}
        onPress={() => open((onClose) => <ColorPicker titleHeader={title} value={value} onSelect={select} onClose={onClose} />)}
      >
        {face}
        <View style={[styles.bar, { backgroundColor: value || DEFAULT_COLOR }]} />
      </ToolButton>
    );
  };

const Letter = ({ text, style }: { text: string; style?: TextStyle }) => (
  <AppText text={text} maxFontSizeMultiplier={1.3} style={[styles.letter, style]} />
);

const BoldButton = createInlineStyleButton('BOLD', 'Đậm', <Letter text="B" style={{ fontWeight: 'bold' }} />);
const ItalicButton = createInlineStyleButton('ITALIC', 'Nghiêng', <Letter text="I" style={{ fontWeight: 'bold', fontStyle: 'italic' }} />);
const UnderlineButton = createInlineStyleButton('UNDERLINE', 'Gạch chân', <Letter text="U" style={{ fontWeight: 'bold', textDecorationLine: 'underline' }} />);
const StrikeButton = createInlineStyleButton('STRIKE', 'Gạch ngang', <Letter text="abc" style={{ fontSize: 13, textDecorationLine: 'line-through' }} />);
const CodeButton = createInlineStyleButton('CODE', 'Mã', <Letter text="&lt;&gt;" />);
const TextColorSelect = createColorSelectButton('color', 'Chọn màu chữ', <Letter text="A" style={{ fontSize: 19, lineHeight: 23 }} />);
const TextBackgroundSelect = createColorSelectButton('background', 'Chọn màu nền', <ToolIcon name="grease-pencil" size={21} color="#222222" />);

const HeadlineOneButton = createBlockStyleButton('header-one', 'Tiêu đề lớn', <Letter text="H1" />);
const HeadlineTwoButton = createBlockStyleButton('header-two', 'Tiêu đề nhỏ', <Letter text="H2" />);
const UnorderedListButton = createBlockStyleButton('unordered-list-item', 'Danh sách', <ToolIcon name="format-list-bulleted" />);
const OrderedListButton = createBlockStyleButton('ordered-list-item', 'Danh sách đánh số', <ToolIcon name="format-list-numbered" />);
const BlockquoteButton = createBlockStyleButton('blockquote', 'Trích dẫn', <ToolIcon name="format-quote-close" />);
const CodeBlockButton = createBlockStyleButton('code-block', 'Đoạn mã', <ToolIcon name="code-tags" />);
const AlignBlockLeftButton = createBlockStyleButton('text-align:left', 'Căn trái', <ToolIcon name="format-align-left" />);
const AlignBlockCenterButton = createBlockStyleButton('text-align:center', 'Căn giữa', <ToolIcon name="format-align-center" />);
const AlignBlockRightButton = createBlockStyleButton('text-align:right', 'Căn phải', <ToolIcon name="format-align-right" />);
const AlignBlockJustifyButton = createBlockStyleButton('text-align:justify', 'Căn đều', <ToolIcon name="format-align-justify" />);

const draw = (buttons: ComponentType<EditorTools>[]) =>
  function Buttons(tools: EditorTools) {
    return buttons.map((Button, index) => <Button key={index} {...tools} />);
  };

export const InlineStyleButtons = draw([
  BoldButton, ItalicButton, UnderlineButton, StrikeButton, CodeButton, TextColorSelect, TextBackgroundSelect,
]);

export const BlockStyleButtons = draw([
  HeadlineOneButton, HeadlineTwoButton, UnorderedListButton, OrderedListButton, BlockquoteButton, CodeBlockButton,
  AlignBlockLeftButton, AlignBlockCenterButton, AlignBlockRightButton, AlignBlockJustifyButton,
]);

const styles = StyleSheet.create({
  letter: { color: '#000', fontSize: 18 },
  bar: { width: 25, height: 4 },
});
