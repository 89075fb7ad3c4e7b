import { Refusal, type Route } from '../api';
import { permissionList, reactionsTo } from '../companions';
import { parsePaging } from '../paging';
import { entryPermissions, groupPermissions, mayChange } from '../rights';
import type { Store } from '../store';

const reactionLists = [
  'ReactionAll',
  'ReactionLike',
  'ReactionLove',
  'ReactionWow',
  'ReactionHaha',
  'ReactionSad',
  'ReactionAngry',
  'ReactionThankful',
];

/** What people do with what others posted: react, follow, hide, mark as seen. */
export function feedRoutes(route: Route, store: Store): void {
  route('GET', '/:object/reactions', ({ params: { object = '' }, query, headers }) => {
    const type = Number(JSON.parse(headers['x-header'] || '{}')['react-type'] ?? 0);
    const page = store.page('ReactionAll', object, parsePaging(query), ({ data }) => type === 0 || data?.type === type);
    if (!page) return undefined;
    return {
      ReactionTypes: reactionsTo(store, object).ReactionTypes,
      [reactionLists[type] ?? 'ReactionAll']: { [object]: page },
    };
  });
  route('POST', '/:object/reactions', ({ me, params: { object = '' }, body }) => {
    const type = Number(body?.ReactionAll?.[object]?.items?.[me]?.data?.type);
    if (!(type >= 1 && type <= 7)) throw new Refusal(400, 'Không có cảm xúc này');
    const createdDate = store.newTime();
    store.link('ReactionAll', object, { id: me, score: createdDate, data: { type } });
    return [{ id: me, offlineId: me, createdDate }];
  });
  for (const path of ['/:object/reactions/', '/:object/reactions']) {
    route('DELETE', path, ({ me, params: { object = '' } }) => store.unlink('ReactionAll', object, me));
  }

  const marks = {
    '/entries/:id/follow': 'Followed',
    '/entries/:id/hide': 'Hidden',
    '/group/:id/follow': 'FollowedGroup',
  };
  for (const [path, mark] of Object.entries(marks)) {
    route('POST', path, ({ me, params: { id = '' } }) => store.link(mark, me, { id, score: store.newTime() }));
    route('DELETE', path, ({ me, params: { id = '' } }) => store.unlink(mark, me, id));
  }
  route('GET', '/entries/follow/:id', ({ me, params: { id = '' } }) => ({
    FollowEntry: { [id]: { data: { followed: store.list('Followed', me).some((edge) => edge.id === id) } } },
  }));

  route('GET', '/isFollow/:person', ({ me, params: { person = '' } }) => ({
    IsFollowUser: { [person]: { data: { followed: store.list('FollowUser', me).some((edge) => edge.id === person) } } },
  }));
  // Edits replace what was there, so there are no earlier versions.
  for (const kind of ['entries', 'comments']) route('GET', `/${kind}/:id/versions`, () => undefined);

  route('POST', '/entries/:id/config', ({ me, params: { id = '' }, body }) => {
    const entry = store.get('Entry', id);
    if (!entry || !mayChange(store, me, 'Entry', entry)) throw new Refusal(403, 'Không có quyền sửa');
    entry.config = JSON.stringify(body);
  });
  route('POST', '/:entry/seens', ({ me, params: { entry = '' } }) => {
    const createdDate = store.newTime();
    store.link('HasSeen', entry, { id: me, score: createdDate });
    return [{ id: me, offlineId: me, createdDate }];
  });

  route('GET', '/:person/permissions/:object', ({ me, params: { object = '' } }) => {
    const entry = store.get('Entry', object);
    const permissions = entry ? entryPermissions(store, me, entry) : groupPermissions(store, me, object);
    return { HasPermissions: { [me]: permissionList([object], () => permissions) } };
  });
}
