import { Refusal, type Call, type Route } from '../api';
import type { PostedLists } from '../payload';
import { isOfficial } from '../rights';
import type { Store } from '../store';

/** Served at /{owner}/{name}/{id}: one thing within a list. */
const links: Record<string, string> = {
  user: 'HasUser',
  pinEntry: 'HasPin',
  tags: 'HasTag',
  save: 'HasSaves',
  follow_user: 'FollowUser',
};

/** What a list says about the things in it, sent back whole: order, open branches, positions. */
const notes = ['expanded', 'order', 'department', 'departmentExpanded', 'user'];

export function linkRoutes(route: Route, store: Store): void {
  const ownerOf = ({ me, params: { owner = '' } }: Call): string => {
    if (owner !== me && !isOfficial(store, me)) throw new Refusal(403, 'Không có quyền sửa');
    return owner;
  };

  for (const [name, edge] of Object.entries(links)) {
    route('POST', `/:owner/${name}/:id`, (call) =>
      store.link(edge, ownerOf(call), { id: call.params.id ?? '', score: store.newTime() }),
    );
    route('DELETE', `/:owner/${name}/:id`, (call) => store.unlink(edge, ownerOf(call), call.params.id ?? ''));
  }

  for (const name of notes) {
    route('PUT', `/:owner/${name}`, (call) => {
      const owner = ownerOf(call);
      const body: Record<string, PostedLists> = call.body ?? {};
      for (const [edge, lists] of Object.entries(body)) {
        for (const [id, { data }] of Object.entries(lists[owner]?.items ?? {})) {
          const known = store.list(edge, owner).find((item) => item.id === id);
          if (known) known.data = { ...known.data, ...data };
        }
      }
    });
  }
}
