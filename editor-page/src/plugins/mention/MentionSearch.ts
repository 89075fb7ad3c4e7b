import type { PageUser, PageUsers } from '../../../../app/richText/editorPage';
import { findMentionSearch } from '../../../../app/richText/mentionSearch';
import { selectedBlock, type EditorState } from '../../engine';
import type { EditorAccess } from '../../host/plugin';
import { addMention } from '../../operations/insertions';
import { mentionUserFilter } from './mentionUserFilter';

const LONGEST = 25;

interface Suggestions {
  people: PageUser[];
  focused: number;
}

const nobody: Suggestions = { people: [], focused: 0 };

/** Whom the writer is about to mention. */
export class MentionSearch {
  suggestions = nobody;
  private access: EditorAccess | undefined;
  private users: PageUsers = [];
  private text = '';
  private place: string | undefined;
  private escapedPlace: string | undefined;
  private readonly listeners = new Set<() => void>();

  /** `onSearch` hears each new search text, and an empty one when the search has ended. */
  constructor(private readonly onSearch: (text: string) => void) {}

  initialize(access: EditorAccess) {
    this.access = access;
  }

  readonly subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  setUsers(users: PageUsers) {
    this.users = users;
    this.suggest(this.suggestions.focused);
  }

  /** Looks at what stands before the caret now. */
  watch(state = this.access?.getEditorState()) {
    const search = state && findMentionSearch(textBeforeCaret(state));
    const isSearch = search !== undefined && search.text.length <= LONGEST;
    this.place = isSearch ? `${state!.getSelection().getStartKey()} ${search.begin}` : undefined;
    if (this.place !== this.escapedPlace) this.escapedPlace = undefined;
    const text = isSearch && !this.escapedPlace ? search.text : '';
    if (text === this.text) return;
    this.text = text;
    this.suggest(0);
    this.onSearch(text);
  }

  move(by: 1 | -1): boolean {
    const { people, focused } = this.suggestions;
    if (people.length > 0) this.focus((focused + by + people.length) % people.length);
    return people.length > 0;
  }

  focus(focused: number) {
    this.show({ people: this.suggestions.people, focused });
  }

  /** Nothing is suggested any more until another "@" is typed. */
  escape(): boolean {
    if (this.suggestions.people.length === 0) return false;
    this.escapedPlace = this.place;
    this.watch();
    return true;
  }

  choose(person = this.suggestions.people[this.suggestions.focused]): boolean {
    if (!person || !this.access) return false;
    this.access.commitComposition();
    this.access.setEditorState(addMention(this.access.getEditorState(), person));
    return true;
  }

  private suggest(focused: number) {
    const people = mentionUserFilter(this.users, this.text);
    this.show({ people, focused: Math.min(focused, Math.max(people.length - 1, 0)) });
  }

  private show(suggestions: Suggestions) {
    this.suggestions = suggestions.people.length > 0 ? suggestions : nobody;
    this.listeners.forEach((listener) => listener());
  }
}

function textBeforeCaret(state: EditorState): string {
  const selection = state.getSelection();
  if (!selection.isCollapsed() || !selection.getHasFocus()) return '';
  if (!state.isInCompositionMode()) return selectedBlock(state).getText().slice(0, selection.getStartOffset());
  // A word that is being composed stands on the screen only.
  const caret = getSelection();
  const node = caret?.anchorNode;
  const block = (node instanceof Element ? node : node?.parentElement)?.closest('[data-block]');
  if (!block || !caret) return '';
  const range = document.createRange();
  range.setStart(block, 0);
  range.setEnd(node!, caret.anchorOffset);
  return range.toString();
}
