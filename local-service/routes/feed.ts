import { Refusal, type Route } from '../api';
import { permissionList, reactionsTo, withOwn } from '../companions';
import type { Conversations } from '../conversations';
import type { Delivery } from '../delivery';
import type { Notices } from '../notices';
import { parsePaging, readPage } from '../paging';
import { entryPermissions, groupPermissions, mayChange, mayRead, settingsOf } from '../rights';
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
export function feedRoutes(
  route: Route,
  store: Store,
  notices: Notices,
  conversations: Conversations,
  delivery: Delivery,
): void {
  /** The conversation of a message; entries and comments have none. */
  const placeOf = (me: string, object: string) => {
    const conversation = conversations.ofMessage(object);
    if (conversation ? !conversation.members.has(me) : !mayRead(store, me, object))
      throw new Refusal(403, 'Không có quyền xem');
    return conversation;
  };

  route('GET', '/:object/reactions', ({ me, params: { object = '' }, query, headers }) => {
    placeOf(me, object);
    const type = Number(JSON.parse(headers['x-header'] || '{}')['react-type'] ?? 0);
    const all = store.list('ReactionAll', object);
    const paging = parsePaging(query);
    const page = readPage(type === 0 ? all : all.filter(({ data }) => data?.type === type), paging);
    if (!page) return undefined;
    const isFirst = type === 0 && !paging.olderThan && !paging.newerThan;
    return {
      ReactionTypes: reactionsTo(store, object, me).ReactionTypes,
      [reactionLists[type] ?? 'ReactionAll']: { [object]: isFirst ? withOwn(store, object, me, page) : page },
    };
  });
  route('POST', '/:object/reactions', ({ me, params: { object = '' }, body }) => {
    const type = Number(body?.ReactionAll?.[object]?.items?.[me]?.data?.type);
    if (!(type >= 1 && type <= 7)) throw new Refusal(400, 'Không có cảm xúc này');
    const conversation = placeOf(me, object);
    const createdDate = store.newTime();
    const isFirst = !store.list('ReactionAll', object).some(({ id }) => id === me);
    store.link('ReactionAll', object, { id: me, score: createdDate, data: { type } });
    if (conversation) delivery.react(conversation, object, me, type);
    const authorId = notices.authorOf(object);
    if (isFirst && authorId) {
      const said = `đã bày tỏ cảm xúc về ${store.get('Entry', object) ? 'bài viết' : 'bình luận'} của bạn`;
      notices.tell(authorId, { action: 'like', fromId: me, objectId: object, said });
    }
    return [{ id: me, offlineId: me, createdDate }];
  });
  for (const path of ['/:object/reactions/', '/:object/reactions']) {
    route('DELETE', path, ({ me, params: { object = '' } }) => {
      const conversation = placeOf(me, object);
      store.unlink('ReactionAll', object, me);
      if (conversation) delivery.react(conversation, object, me);
    });
  }

  const marks = { '/entries/:id/follow': 'Followed', '/entries/:id/hide': 'Hidden' };
  for (const [path, mark] of Object.entries(marks)) {
    route('POST', path, ({ me, params: { id = '' } }) => store.link(mark, me, { id, score: store.newTime() }));
    route('DELETE', path, ({ me, params: { id = '' } }) => store.unlink(mark, me, id));
  }
  route('GET', '/entries/follow/:id', ({ me, params: { id = '' } }) => ({
    FollowEntry: { [id]: { data: { followed: store.list('Followed', me).some((edge) => edge.id === id) } } },
  }));

  route('POST', '/entries/:id/config', ({ me, params: { id = '' }, body }) => {
    const entry = store.get('Entry', id);
    if (!entry || !mayChange(store, me, 'Entry', entry)) throw new Refusal(403, 'Không có quyền sửa');
    entry.config = JSON.stringify({ ...settingsOf(entry), ...body });
  });
  route('POST', '/:entry/seens', ({ me, params: { entry = '' } }) => {
    const createdDate = store.newTime();
    store.link('HasSeen', entry, { id: me, score: createdDate });
    return [{ id: me, offlineId: me, createdDate }];
  });

  // Pinning and hiding a comment send its record to the bare id.
  route('PUT', '/:id(^\\d+$)', ({ me, params: { id = '' }, body }) => {
    const comment = store.get('Comment', id);
    if (!comment || !mayChange(store, me, 'Comment', comment)) throw new Refusal(403, 'Không có quyền sửa');
    const { isPin, isHide } = body?.data ?? {};
    Object.assign(comment.data, { isPin, isHide });
    return { response: { id, isPin, isHide } };
  });

  route('GET', '/:person/permissions/:object', ({ me, params: { person = '', object = '' } }) => {
    const entry = store.get('Entry', object);
    const permissions = entry ? entryPermissions(store, me, entry) : groupPermissions(store, me, object);
    return { HasPermissions: { [person]: permissionList([object], () => permissions) } };
  });
}
