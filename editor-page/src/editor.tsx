import { Component } from 'react';
import { flushSync } from 'react-dom';
import { readDocument } from '../../app/richText/document';
import type { PageUsers, StyleReport } from '../../app/richText/editorPage';
import { revealCaret } from './caret';
import { BlockMapBuilder, EditorState, readContent, writeContent, type ContentState } from './engine';
import { getClassEditorContainer } from './fontSize';
import type { PluginEditor } from './host/PluginEditor';
import { startRecord, tell } from './native';
import { reportStyles } from './operations/inlineStyles';
import { registerAPIs } from './pageFunctions';
import { emojiFaceConversion } from './plugins/emoji/emojiInText';
import { leaveMedia } from './plugins/media/operations';
import { MentionSearch } from './plugins/mention/MentionSearch';
import { createPlugins, type PluginOption } from './shell/createPlugins';
import { EditorPluginShell } from './shell/EditorPluginShell';
import { insertBlocks } from './table/editing';
import { repairTables } from './table/tables';

interface Props {
  pluginOption?: PluginOption | undefined;
}

interface State {
  editorState: EditorState;
  placeholder: string;
  containerClass: string;
}

const withWholeTables = (content: ContentState) =>
  content.merge({ blockMap: BlockMapBuilder.createFromArray(repairTables(content.getBlocksAsArray())) }) as ContentState;

/** Whoever writes nothing for so long has paused. */
const PAUSE = 1000;

/** Holds the document while it is being written. */
export class EditorPageRoot extends Component<Props, State> {
  override state: State = { editorState: EditorState.createEmpty(), placeholder: '', containerClass: 'mdq-editor-big-font' };
  users: PageUsers = [];
  private editor: PluginEditor | null = null;
  private readonly mentionSearch = new MentionSearch((text) => tell('searchMention', text));
  private readonly plugins = createPlugins(this.mentionSearch, this.props.pluginOption);
  private hasAutoHeight = false;
  private reportedHeight = 0;
  private reportedStyles = '';
  private untilPause = 0;
  /** Whether the app knows that somebody writes here. What it opens a text with is no news to it. */
  private isTold = true;

  override componentDidMount() {
    new ResizeObserver(this.measureEditorHeight).observe(this.textElement);
    addEventListener('resize', revealCaret);
    addEventListener('keydown', this.takeKeys, { capture: true });
    void this.start();
  }

  override componentDidUpdate(_: Props, { editorState }: State) {
    if (editorState.getCurrentContent() === this.state.editorState.getCurrentContent()) return;
    revealCaret();
    clearTimeout(this.untilPause);
    // At once the first letters, as the app only asks whoever leaves something written; and what it inserts meanwhile, such
    // as photos: timers of hidden pages are slow, or stand still.
    if (document.hidden || !this.isTold) this.handOver();
    else this.untilPause = window.setTimeout(this.handOver, PAUSE);
    this.isTold ||= this.state.editorState.getCurrentContent().hasText();
  }

  private async start() {
    const { placeholder, content, autoHeight, users } = await startRecord();
    // Not before: a page that is only kept at hand gets no answer, and must leave the keyboard to others.
    this.focus();
    this.setPlaceHolder(placeholder);
    this.begin(content);
    this.setAutoHeight(autoHeight);
    this.setUsers(users);
    // Calls wait until then: what the app asked for earlier would lack the text, and what it inserted would go with it.
    registerAPIs(this);
    this.isTold = false;
    addEventListener('visibilitychange', () => document.hidden && this.leave());
  }

  /** Whoever was quicker than the text goes on behind it. */
  private begin(document: unknown) {
    if (!document) return;
    const { access } = this.editor!;
    access.commitComposition();
    const written = access.getEditorState().getCurrentContent();
    this.setContent(document);
    const isReplaced = access.getEditorState().getCurrentContent() !== written;
    if (isReplaced && written.hasText()) access.edit((state) => insertBlocks(leaveMedia(state), written.getBlocksAsArray()));
  }

  private get textElement(): HTMLElement {
    return this.editor!.access.getEditorRef()!.editor!;
  }

  get contentWidth() {
    return this.textElement.firstElementChild?.clientWidth ?? 0;
  }

  getContent() {
    return writeContent(this.editor!.access.getEditorState().getCurrentContent());
  }

  /** What can't be read changes nothing. */
  setContent(document: unknown) {
    const read = readDocument(document);
    if (!read) return;
    const state = emojiFaceConversion(EditorState.createWithContent(withWholeTables(readContent(read))));
    flushSync(() => this.setState({ editorState: EditorState.moveFocusToEnd(state) }));
  }

  setPlaceHolder(placeholder = '') {
    this.setState({ placeholder });
  }

  setAutoHeight(isOn: boolean) {
    this.hasAutoHeight = isOn;
    return isOn;
  }

  setUsers(users: PageUsers = []) {
    this.users = users;
    this.mentionSearch.setUsers(users);
  }

  edit(change: (state: EditorState) => EditorState) {
    this.editor!.access.edit(change);
  }

  focus() {
    this.editor?.focus();
  }

  blur() {
    this.editor?.blur();
  }

  requireContent() {
    this.editor!.access.commitComposition();
    this.blur();
    tell('answerRequireContent', this.getContent());
  }

  /** The phone may end the page, and what is written must outlive it. A word that is being composed comes with the next pause. */
  private readonly handOver = () => tell('keepContent', this.getContent());

  /** Nobody goes on with a word in a page that they don't see. */
  private leave() {
    this.editor!.access.commitComposition();
    this.handOver();
  }

  /**
   * Safari shows the caret in a framed page, but gives the text no keys until one was pressed. What is written then changes the
   * page, and not what the editor holds.
   */
  private readonly takeKeys = (event: KeyboardEvent) => {
    if (document.activeElement !== document.body) return;
    this.focus();
    // A letter still comes to the text; any other key went past it.
    if (event.key.length > 1) event.preventDefault();
  };

  private readonly onChange = (editorState: EditorState) => {
    // While a word is being composed the browser draws it, and only the caret moves.
    if (editorState.isInCompositionMode() && this.state.editorState.isInCompositionMode()) return;
    const content = editorState.getCurrentContent();
    // To open a text, or to read in it, doesn't change how large it is.
    this.setState((last) => ({
      editorState,
      containerClass: content === last.editorState.getCurrentContent() ? last.containerClass : getClassEditorContainer(content),
    }));
    this.reportStyles(reportStyles(editorState));
  };

  private reportStyles(report: StyleReport) {
    const text = JSON.stringify(report);
    if (text === this.reportedStyles) return;
    this.reportedStyles = text;
    tell('setDraftStyle', report);
  }

  private readonly measureEditorHeight = () => {
    if (this.hasAutoHeight) scrollTo(0, 0);
    const height = this.textElement.closest<HTMLElement>('.DraftEditor-root')?.offsetHeight ?? 0;
    if (height === this.reportedHeight) return;
    this.reportedHeight = height;
    tell('editorHeightChange', height);
  };

  override render() {
    const { editorState, placeholder, containerClass } = this.state;
    return (
      <div className={`mdq-editor ${containerClass}`}>
        <EditorPluginShell
          ref={(editor) => void (this.editor = editor)}
          editorState={editorState}
          onChange={this.onChange}
          edit={(change) => this.edit(change)}
          plugins={this.plugins}
          placeholder={placeholder}
        />
      </div>
    );
  }
}
