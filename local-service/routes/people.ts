import { Refusal, type Call, type Route } from '../api';
import { personOfClient } from '../broker';
import { parsePaging } from '../paging';
import type { Interest, RealTime } from '../realTime';
import { objects, type PostedObjects } from '../payload';
import { plain } from '../sample/people';
import type { Store } from '../store';

/** Finding people, and what their clients want to hear about. */
export function peopleRoutes(route: Route, store: Store, realTime: RealTime): void {
  route('GET', '/:company/searchs', ({ params: { company = '' }, query }) => {
    const wanted = plain(query.content ?? '');
    const fits = ({ id }: { id: string }) => {
      const { fullName, account } = store.get('User', id)?.data ?? {};
      return plain(`${String(fullName)} ${String(account)}`).includes(wanted);
    };
    const page = store.page('HasUser', company, parsePaging(query, 50), fits);
    return page && { HasUser: { [company]: page }, ...objects(store, 'User', page.itemIds) };
  });

  route('POST', '/:person/avatar', ({ me, params, body }) => {
    const files: PostedObjects = body?.Attachment ?? {};
    const [file] = Object.values(files);
    const user = store.get('User', me);
    if (params.person !== me || !user || typeof file?.data?.url !== 'string') throw new Refusal(400, 'Thiếu ảnh');
    user.data.avatar = file.data.url;
  });

  // There is no push service on this machine; clients register all the same.
  route('POST', '/:person/push', () => undefined);
  route('POST', '/:person/unpush', () => undefined);

  route('POST', '/:parent/subscribes', (call) => realTime.subscribe(...interestOf(call)));
  route('POST', '/:parent/unsubscribes', (call) => realTime.unsubscribe(...interestOf(call)));
}

/** Conversations and notifications are private: only their owner's own clients hear of them. */
function interestOf({ me, body }: Call): [clientId: string, type: Interest, ids: string[]] {
  const { clientId, type, itemIds } = body ?? {};
  if (typeof clientId !== 'string' || personOfClient(clientId) !== me) throw new Refusal(403, 'Not a client of yours');
  const isPrivate = type === 'chat' || type === 'notify';
  return [clientId, type, (itemIds as string[]).filter((id) => !isPrivate || id === me)];
}
