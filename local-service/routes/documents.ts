import { Refusal, type Call, type Route } from '../api';
import { SHARED } from '../lists';
import { isOfficial } from '../rights';
import type { Store } from '../store';

/** Settings and trees: documents that are read whole and changed member by member. */
const documents: Record<string, (call: Call) => string> = {
  '/config_users': ({ me }) => me,
  '/config_notify': ({ me }) => me,
  '/:owner/config_mypage/:app': ({ params }) => params.owner ?? '',
  '/application/:owner/config_mypage': ({ params }) => params.owner ?? '',
  '/:owner/applicationChilds': ({ params }) => params.owner ?? '',
  '/:owner/groupChilds': ({ params }) => params.owner ?? '',
  '/:owner/departmentChilds': ({ params }) => params.owner ?? '',
};

export function documentRoutes(route: Route, store: Store): void {
  for (const [path, ownerOf] of Object.entries(documents)) {
    // Whoever has none of their own reads everyone's.
    route(
      'GET',
      path,
      (call) => store.documents.get(`${ownerOf(call)} ${path}`) ?? store.documents.get(`${SHARED} ${path}`),
    );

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
