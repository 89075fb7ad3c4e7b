import type { RichTextDocument } from './document';

export interface PageUser {
  id: string;
  account?: string;
  fullName?: string;
  avatar?: string;
}

/** People by id, as the page is told of them. */
export type PageUsers = [string, { data: PageUser }][];

/** What the page starts with. */
export interface StartRecord {
  placeholder: string;
  content?: RichTextDocument | null;
  autoHeight: boolean;
  users: PageUsers;
}

/** What holds at the caret or in the selected text. */
export interface StyleReport {
  /** Styles of any selected character. */
  inlineStyle: string[];
  /** Styles that all selected characters share. */
  fillInlineStyle: string[];
  blockType: string;
}

/** A file as the file service describes it. */
export interface UploadedFile {
  data: { mime: string; url?: string; width?: number; height?: number } & Record<string, unknown>;
}

/** What the editor page does for the app. */
export interface PageFunctions {
  editorInsertText(text: string): void;
  editorSetPlaceHolder(text: string): void;
  editorSetContent(document: RichTextDocument): void;
  editorGetContent(): RichTextDocument;
  editorSetAutoHeight(isOn: boolean): boolean;
  /** "BOLD", "ITALIC", "UNDERLINE", "STRIKE" or "CODE". */
  editorInsertInlineStyle(style: string): void;
  /** "color", "background", "font-family" or "font-size"; without a value the text has none of its own. */
  editorInsertInlineStyleMultiValue(attribute: string, value: string): void;
  editorToggleBlockType(type: string): void;
  editorInsertEntityAtomicBlock(data: Record<string, unknown>, type: string): void;
  editorInsertEmoji(text: string): void;
  editorInsertLink(address: string): void;
  editorInsertMention(user: { id: string; fullName: string }, prefix?: string, trigger?: string, mutability?: 'MUTABLE' | 'IMMUTABLE' | 'SEGMENTED'): void;
  editorInsertTable(rows: number, columns: number): void;
  editorInsertImage(file: UploadedFile): void;
  editorBlur(): void;
  editorFocus(): void;
  editorSetUsers(users: PageUsers): void;
  editorGetUser(): PageUsers;
  /** The document comes with `answerRequireContent`, once the word being written is in it. */
  editorRequireContent(): void;
}

/** What the app does for the editor page. */
export interface AppFunctions {
  editorMounted(): StartRecord | Promise<StartRecord>;
  /** Pixels. */
  editorHeightChange(height: number): void;
  setDraftStyle(report: StyleReport): void;
  answerRequireContent(document: RichTextDocument): void;
  /** What is written, whenever the writer pauses. The next page starts with it where the phone ends this one. */
  keepContent(document: RichTextDocument): void;
  /** Somebody is being mentioned: the app may know more people who fit. Without a text the search has ended. */
  searchMention(text: string): void;
  /** A line of the page's log. */
  pushText(line: unknown): void;
}
