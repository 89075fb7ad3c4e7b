import type { Id } from '../../../base/types';

const ALL = -1;

/** Names the list of reports that the map's filter leaves, and how to ask for it. Without a filter that is the group's own. */
export function filteredFeed(meId: Id | undefined, { typeId: state, fieldId }: { typeId: number; fieldId: number }) {
  if (state === ALL && fieldId === ALL) return {};
  const nameOf = (id: number) => (id === ALL ? 'all' : id);
  return {
    searchKey: [meId || ALL, nameOf(fieldId), nameOf(state)].join('_'),
    searchParams: { ...(fieldId !== ALL && { tagIds: [fieldId] }), ...(state !== ALL && { state }) },
  };
}
