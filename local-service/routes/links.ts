import { Refusal, type Call, type Route } from '../api';
import type { PostedLists } from '../payload';
import { isOfficial, mayChange, mayCollect } from '../rights';
import type { Store } from '../store';

/** Served at /{owner}/{name}/{id}: one thing within a list. */
const links: Record<string, string> = {
  pinEntry: 'HasPin',
  pin: 'HasPinned',
  tags: 'HasTag',
  save: 'HasSaves',
  follow_user: 'FollowUser',
};

/** What a list says about the things in it: open branches and places among siblings. */
const notes = ['expanded', 'order', 'departmentExpanded'];

export function linkRoutes(route: Route, store: Store): void {
  const ownerOf = ({ me, params: { owner = '' } }: Call, edge: string): string => {
    const entry = store.get('Entry', owner);
    const isPublic = edge === 'HasTag' || edge === 'HasPin';
    const mayArrange = entry ? mayChange(store, me, 'Entry', entry) : isOfficial(store, me);
    const isAllowed = isPublic ? mayArrange : mayCollect(store, me, owner);
    if (!isAllowed) throw new Refusal(403, 'Không có quyền sửa');
    return owner;
  };

  for (const [name, edge] of Object.entries(links)) {
    route('POST', `/:owner/${name}/:id`, (call) =>
      store.link(edge, ownerOf(call, edge), { id: call.params.id ?? '', score: store.newTime() }),
    );
    route('DELETE', `/:owner/${name}/:id`, (call) => store.unlink(edge, ownerOf(call, edge), call.params.id ?? ''));
  }

  route('PUT', '/:owner/tags/:id', (call) => {
    ownerOf(call, 'HasTag');
    const { id = '' } = call.params;
    const tag = store.get('Tag', id);
    if (!tag) throw new Refusal(404, 'Không còn nữa');
    Object.assign(tag.data, call.body?.Tag?.[id]?.data, { id });
  });

  for (const name of notes) {
    route('PUT', `/:owner/${name}`, ({ me, body }) => {
      const { Department: moved = {}, ...edges } = (body ?? {}) as Record<string, PostedLists>;
      for (const [edge, lists] of Object.entries(edges)) {
        for (const [owner, { items = {} }] of Object.entries(lists)) {
          if (owner !== me && !isOfficial(store, me)) throw new Refusal(403, 'Không có quyền sửa');
          for (const [id, { data = {} }] of Object.entries(items)) {
            const { expanded, order } = data;
            store.note(edge, owner, id, {
              ...(expanded !== undefined && { expanded }),
              ...(order !== undefined && { order }),
            });
          }
        }
      }
      for (const [id, { data }] of Object.entries(moved as Record<string, { data?: { parentId?: unknown } }>)) {
        if (!isOfficial(store, me)) throw new Refusal(403, 'Không có quyền sửa');
        Object.assign(
          store.get('Department', id)?.data ?? {},
          data?.parentId !== undefined && { parentId: data.parentId },
        );
      }
    });
  }
}
