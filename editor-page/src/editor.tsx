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

/** In milliseconds: after such a pause in writing the app gets the text. */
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
  /** Whether the app has heard that something is written here. The text that it opens the page with is no news to it. */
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
    // The app hears of the first letters at once: only then does it ask before it closes the composer. It also gets at once what
    // it inserts into a hidden page, such as photos, as timers are slow there, or stand still.
    if (document.hidden || !this.isTold) this.handOver();
    else this.untilPause = window.setTimeout(this.handOver, PAUSE);
    this.isTold ||= this.state.editorState.getCurrentContent().hasText();
  }

  private async start() {
    const { placeholder, content, autoHeight, users } = await startRecord();
    // Only now, as a page that is just kept at hand gets no answer, and must not take the keyboard from another field.
    this.focus();
    this.setPlaceHolder(placeholder);
    this.begin(content);
    this.setAutoHeight(autoHeight);
    this.setUsers(users);
    // The app's calls wait until the text is here: before, the app would be given none, and what it inserts would be replaced.
    registerAPIs(this);
    this.isTold = false;
    addEventListener('visibilitychange', () => document.hidden && this.leave());
    // In a browser the app may begin anew, and covers itself before.
    addEventListener('blur', this.handOver);
    // Whoever loads the browser's page anew right after typing: once it goes, the app hears nothing more.
    addEventListener('beforeunload', () => this.leave());
  }

  /** Shows the text that is to be edited, and behind it what the user has written before it came. */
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

  /** Ignores a document that can't be read. */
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

  /** Gives the app the text, as the phone may end the page at any time. A word that is being composed comes with the next pause. */
  private readonly handOver = () => tell('keepContent', this.getContent());

  /** The page is hidden or left: nobody goes on with a half-composed word there, so the app gets it along with the text. */
  private leave() {
    this.editor!.access.commitComposition();
    this.handOver();
  }

  /**
   * When the focus comes back to a framed page, Safari shows the caret, but gives the text the focus only after a key was pressed.
   * Until then letters would change the page's elements, and not the editor's document.
   */
  private readonly takeKeys = (event: KeyboardEvent) => {
    if (document.activeElement !== document.body) return;
    this.focus();
    // A letter still reaches the text, which has the focus by now. Any other key would act on the page's elements.
    if (event.key.length > 1) event.preventDefault();
  };

  private readonly onChange = (editorState: EditorState) => {
    // While a word is being composed the browser draws it, and only the caret moves.
    if (editorState.isInCompositionMode() && this.state.editorState.isInCompositionMode()) return;
    const content = editorState.getCurrentContent();
    // Short texts are written larger. The size changes only with the text, not while it is just opened or read.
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
