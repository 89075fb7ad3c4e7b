import { Refusal, type Call, type Route } from '../api';
import { personOfClient } from '../broker';
import { parsePaging } from '../paging';
import type { Interest, RealTime } from '../realTime';
import type { Store } from '../store';

/** Users, the companies they belong to, and what their clients want to hear about. */
export function peopleRoutes(route: Route, store: Store, realTime: RealTime): void {
  route('GET', '/user/:id', ({ params }) => {
    const user = store.get('User', params.id ?? '');
    return user && { User: { [String(user.data.id)]: user } };
  });

  route('GET', '/:parent/companies', ({ params, query }) => {
    const owner = params.parent ?? '';
    const page = store.page('HasCompany', owner, parsePaging(query));
    if (!page) return undefined;
    return {
      HasCompany: { [owner]: page },
      Company: Object.fromEntries(page.itemIds.map((id) => [id, store.get('Company', id)])),
    };
  });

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
