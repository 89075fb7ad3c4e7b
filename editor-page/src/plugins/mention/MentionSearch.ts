import type { PageUser, PageUsers } from '../../../../app/richText/editorPage';
import { findMentionSearch } from '../../../../app/richText/mentionSearch';
import type { EditorState } from '../../engine';
import { addMention } from '../../operations/insertions';
import { Suggestions } from '../suggestions/Suggestions';
import { mentionUserFilter } from './mentionUserFilter';

const LONGEST = 25;

/** Whom the writer is about to mention. */
export class MentionSearch extends Suggestions<PageUser> {
  private users: PageUsers = [];

  constructor(protected override readonly onSearch: (text: string) => void) {
    super();
  }

  setUsers(users: PageUsers) {
    this.users = users;
    this.refresh();
  }

  protected find(textBeforeCaret: string) {
    const search = findMentionSearch(textBeforeCaret);
    return search && search.text.length <= LONGEST ? search : undefined;
  }

  protected itemsFor(text: string) {
    return mentionUserFilter(this.users, text);
  }

  protected insert(state: EditorState, person: PageUser) {
    return addMention(state, person);
  }
}
