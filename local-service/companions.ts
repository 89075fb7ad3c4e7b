import { merge, objects, wholeList, type Payload } from './payload';
import { entryPermissions, groupPermissions } from './rights';
import type { Store } from './store';

/** What clients expect beside the objects of a page, because they don't ask for it again. */
export type Companions = (
  store: Store,
  ids: string[],
  context: { me: string; owner: string; companyId: string },
) => Payload;

const withFiles = (store: Store, id: string): Payload => {
  const files = store.list('HasAttachment', id).map((edge) => edge.id);
  return files.length > 0
    ? { HasAttachment: { [id]: { itemIds: files } }, ...objects(store, 'Attachment', files) }
    : {};
};

export const reactionsTo = (store: Store, id: string): Payload => {
  const totals = new Map<string, number>();
  for (const { data } of store.list('ReactionAll', id)) {
    const type = String(data?.type);
    totals.set(type, (totals.get(type) ?? 0) + 1);
  }
  const byTotal = [...totals].sort(([, one], [, other]) => other - one);
  return {
    ReactionAll: { [id]: wholeList(store, 'ReactionAll', id, 20) },
    ReactionTypes: {
      [id]: {
        itemIds: byTotal.map(([type]) => type),
        items: Object.fromEntries(byTotal.map(([type, total]) => [type, { data: { total } }])),
        total: store.list('ReactionAll', id).length,
      },
    },
  };
};

export const besideEntries: Companions = (store, ids, { me, owner }) =>
  merge(
    ...ids.flatMap((id) => {
      const tags = store.list('HasTag', id).map((edge) => edge.id);
      return [
        withFiles(store, id),
        reactionsTo(store, id),
        { HasTag: { [id]: { itemIds: tags } }, ...objects(store, 'Tag', tags) },
        // Only how many: without scores the client knows that it still has to ask for the comments.
        { HasComment: { [id]: { itemIds: [], total: store.list('HasComment', id).length } } },
        { HasSeen: { [id]: { itemIds: [], total: store.list('HasSeen', id).length } } },
      ];
    }),
    { HasPermissions: { [owner]: permissionList(ids, (id) => entryPermissions(store, me, store.get('Entry', id))) } },
  );

export const besideComments: Companions = (store, ids) =>
  merge(...ids.flatMap((id) => [withFiles(store, id), reactionsTo(store, id)]));

export const besideGroups: Companions = (store, ids, { me, companyId }) => ({
  GroupChild: { '-1': { itemIds: ids } },
  HasPermissions: { [`${me}_${companyId}`]: permissionList(ids, (id) => groupPermissions(store, me, id)) },
});

export const besideApps: Companions = (_store, ids, { owner }) => ({
  HasPermissions: { [owner]: permissionList(ids, () => ['app.get']) },
});

export const besideDepartments: Companions = (store, _ids, { owner }) => {
  const positions = store.list('HasUserDepartment', owner).map(({ data }) => String(data?.positionId));
  return objects(store, 'Position', positions);
};

export const permissionList = (ids: string[], permissionsOf: (id: string) => string[]) => ({
  itemIds: ids,
  items: Object.fromEntries(ids.map((id) => [id, { data: { permissions: permissionsOf(id) } }])),
});
