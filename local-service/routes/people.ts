/*
 * Searches a company's people, stores the pictures they choose for themselves, and passes their
 * clients' subscriptions to the real-time channel. A new avatar is published to others at once,
 * while a cover is only stored and linked. Subscribing and unsubscribing both go through
 * interestOf, which checks the client and narrows the ids before anything reaches RealTime.
 */
import { Refusal, type Call, type Route } from '../api';
import { personOfClient } from '../broker';
import { parsePaging, readPage } from '../paging';
import type { Notices } from '../notices';
import type { Interest, RealTime } from '../realTime';
import { objects, type PostedObjects } from '../payload';
import { plain } from '../sample/people';
import type { Store } from '../store';

/** Finding people, and what their clients want to hear about. */
export function peopleRoutes(route: Route, store: Store, realTime: RealTime, notices: Notices): void {
  route('GET', '/:company/searchs', ({ params: { company = '' }, query }) => {
    const wanted = plain(query.content ?? '');
    // Name and account are joined into one text and brought into the same plain form as the
    // search, so either of them can match.
    const fits = ({ id }: { id: string }) => {
      const { fullName, account } = store.get('User', id)?.data ?? {};
      return plain(`${String(fullName)} ${String(account)}`).includes(wanted);
    };
    const page = readPage(store.list('HasUser', company).filter(fits), parsePaging(query, 50));
    return page && { HasUser: { [company]: page }, ...objects(store, 'User', page.itemIds) };
  });

  // Takes the first posted attachment and ignores the rest. Another person's path, an unknown user
  // and a missing url all end in the same 400. The callers write straight into the data of the
  // user returned here.
  const imageIn = ({ me, params, body }: Call) => {
    const [file] = Object.values((body?.Attachment ?? {}) as PostedObjects);
    const user = store.get('User', me);
    if (params.person !== me || !user || typeof file?.data?.url !== 'string') throw new Refusal(400, 'Thiếu ảnh');
    return { user, data: file.data, url: file.data.url };
  };
  route('POST', '/:person/avatar', (call) => {
    const { user, url: avatar } = imageIn(call);
    user.data.avatar = avatar;
    realTime.publish('online', call.me, { method: 'PUT', parentType: 'User', parentId: call.me, body: { avatar } });
  });
  route('POST', '/:person/cover', (call) => {
    const { user, data, url } = imageIn(call);
    user.data.cover = url;
    // The attachment and the HasCover edge share one id, and the new time as score marks when this
    // cover was set.
    store.put('Attachment', String(data.id), data);
    store.link('HasCover', call.me, { id: String(data.id), score: store.newTime(), data });
  });

  // There is no push service on this machine; clients register all the same.
  route('POST', '/:person/push', () => undefined);
  route('POST', '/:person/unpush', () => undefined);

  route('POST', '/:parent/subscribes', (call) => {
    const interest = interestOf(call);
    realTime.subscribe(...interest);
    // The subscription has to be in place first, so that the count can already reach the new
    // listener.
    if (interest[1] === 'notify') notices.tellCount(call.me);
  });
  route('POST', '/:parent/unsubscribes', (call) => realTime.unsubscribe(...interestOf(call)));
}

/** Conversations and notifications are private: only their owner's own clients hear of them. */
function interestOf({ me, body }: Call): [clientId: string, type: Interest, ids: string[]] {
  const { clientId, type, itemIds } = body ?? {};
  // The type check comes first, so personOfClient is only handed a string.
  if (typeof clientId !== 'string' || personOfClient(clientId) !== me) throw new Refusal(403, 'Not a client of yours');
  const isPrivate = type === 'chat' || type === 'notify';
  // Foreign ids are dropped silently, not refused: for person 7, the ids 7 and 8 shrink to 7 under
  // chat, while a type that isn't private keeps both.
  return [clientId, type, (itemIds as string[]).filter((id) => !isPrivate || id === me)];
}
