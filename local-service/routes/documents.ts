import { Refusal, type Call, type Route } from '../api';
import { treeOf } from '../groups';
import { isOfficial } from '../rights';
import { appTreeOf } from '../sample/apps';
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
const trees: Record<string, (store: Store, owner: string, me: string) => Record<string, unknown>> = {
  // Clients ask by the company for the apps of the person at hand.
  '/:owner/applicationChilds': (store, _owner, me) => ({ AppChild: appTreeOf(store, me) }),
  '/:owner/groupChilds': (store, owner) => ({ GroupChild: treeOf(store, 'Group', idsIn(store, 'HasGroup', owner)) }),
  '/:owner/departmentChilds': (store, owner) => ({
    DepartmentChild: treeOf(store, 'Department', idsIn(store, 'HasDepartment', owner)),
  }),
};
const idsIn = (store: Store, kind: string, owner: string) => store.list(kind, owner).map(({ id }) => id);

export function documentRoutes(route: Route, store: Store): void {
  for (const [path, ownerOf] of Object.entries(documents)) {
    route('GET', path, (call) => {
      const owner = ownerOf(call);
      return store.documents.get(`${owner} ${path}`) ?? trees[path]?.(store, owner, call.me);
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
