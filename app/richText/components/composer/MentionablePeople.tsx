import { usePeopleSearch } from '../../../base/components/richText/usePeopleSearch';

/** While somebody is being mentioned, brings those who fit into the state, and from there into the editor. */
export function MentionablePeople({ search }: { search: string }) {
  usePeopleSearch(search);
  return null;
}
