import type { PageFunctions } from '../../app/richText/editorPage';
import type { EditorPageRoot } from './editor';
import { EditorState, rangeIn } from './engine';
import { define } from './native';
import { toggleBlockType, toggleInlineStyle, toggleInlineStyleMultiValue } from './operations/inlineStyles';
import { addEntity, addLink, addMention, replaceText } from './operations/insertions';
import { insertImage } from './operations/media';
import { addEmojiFromUnicode } from './plugins/emoji/emojiInText';
import { leaveMedia } from './plugins/media/operations';
import { crossesCells, removeAcrossCells } from './table/editing';
import { addTable } from './table/operations';

const isText = (value: unknown) => typeof value === 'string';

function withCaretBehind(state: EditorState) {
  const selected = state.getSelection();
  return EditorState.acceptSelection(state, rangeIn(selected.getEndKey(), selected.getEndOffset()));
}

/** Lets the app call the page. */
export function registerAPIs(page: EditorPageRoot) {
  const insert = (change: (state: EditorState) => EditorState) => page.edit((state) => change(leaveMedia(state)));
  /** What is selected gives way; cells stay. */
  const replace = (change: (state: EditorState) => EditorState) =>
    insert((state) => change(crossesCells(state.getCurrentContent(), state.getSelection()) ? removeAcrossCells(state) : state));
  const functions: PageFunctions = {
    editorInsertText: (text) => isText(text) && replace((state) => replaceText(state, text)),
    editorSetPlaceHolder: (text) => page.setPlaceHolder(text),
    editorSetContent: (document) => page.setContent(document),
    editorGetContent: () => page.getContent(),
    editorSetAutoHeight: (isOn) => page.setAutoHeight(isOn),
    editorInsertInlineStyle: (style) => page.edit((state) => toggleInlineStyle(state, style)),
    editorInsertInlineStyleMultiValue: (attribute, value) => page.edit((state) => toggleInlineStyleMultiValue(state, attribute, value)),
    editorToggleBlockType: (type) => page.edit((state) => toggleBlockType(state, type)),
    editorInsertEntityAtomicBlock: (data, type) => replace((state) => addEntity(state, data, type)),
    editorInsertEmoji: (text) => isText(text) && replace((state) => addEmojiFromUnicode(state, text)),
    editorInsertLink: (address) => insert((state) => addLink(state, address)),
    editorInsertMention: (user, prefix, _trigger, mutability) => replace((state) => addMention(state, user, prefix, mutability)),
    editorInsertTable: (rows, columns) => insert((state) => addTable(state, rows, columns)),
    // Pictures come by themselves, once they are stored: what is selected by then isn't meant to give way.
    editorInsertImage: (file) => page.edit((state) => insertImage(leaveMedia(withCaretBehind(state)), file, page.contentWidth)),
    editorBlur: () => page.blur(),
    editorFocus: () => page.focus(),
    editorSetUsers: (users) => page.setUsers(users),
    editorGetUser: () => page.users,
    editorRequireContent: () => page.requireContent(),
  };
  for (const [name, run] of Object.entries(functions)) define(name as keyof PageFunctions, run);
}
