import { Refusal, type Call, type Route } from '../api';
import { treeOf } from '../groups';
import { SHARED } from '../lists';
import { isOfficial } from '../rights';
import type { Store } from '../store';

/** Settings and trees: documents that are read whole and changed member by member. */
const documents: Record<string, (call: Call) => string> = {
  '/config_users': ({ me }) => me,
  '/config_notify': ({ me }) => me,
  '/:owner/applicationChilds': ({ params }) => params.owner ?? '',
  '/:owner/groupChilds': ({ params }) => params.owner ?? '',
  '/:owner/departmentChilds': ({ params }) => params.owner ?? '',
};

/** Trees that nobody has rearranged yet. */
const trees: Record<string, (store: Store, owner: string) => Record<string, unknown>> = {
  '/:owner/groupChilds': (store, owner) => ({ GroupChild: treeOf(store, 'Group', idsIn(store, 'HasGroup', owner)) }),
  '/:owner/departmentChilds': (store, owner) => ({
    DepartmentChild: treeOf(store, 'Department', idsIn(store, 'HasDepartment', owner)),
  }),
};
const idsIn = (store: Store, kind: string, owner: string) => store.list(kind, owner).map(({ id }) => id);

export function documentRoutes(route: Route, store: Store): void {
  for (const [path, ownerOf] of Object.entries(documents)) {
    // Whoever has none of their own reads everyone's.
    route('GET', path, (call) => {
      const owner = ownerOf(call);
      const own = store.documents.get(`${owner} ${path}`) ?? store.documents.get(`${SHARED} ${path}`);
      return own ?? trees[path]?.(store, owner);
    });

    route('PUT', path, (call) => {
      const owner = ownerOf(call);
      if (owner !== call.me && !isOfficial(store, call.me)) throw new Refusal(403, 'Không có quyền sửa');
      const name = `${owner} ${path}`;
      const document = { ...store.documents.get(name) };
      for (const [member, value] of Object.entries(call.body ?? {}))
        document[member] = { ...document[member], ...(value as object) };
      store.documents.set(name, document);
    });
  }

  route('DELETE', '/config_notify/:thread', ({ me, params }) => {
    delete store.documents.get(`${me} /config_notify`)?.turnOffPopUp?.[params.thread ?? ''];
  });
}
