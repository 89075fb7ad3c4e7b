import { anonymousAccount, town } from '../../app/settings/deployments/town';
import type { Conversations } from '../conversations';
import { HERE } from '../here';
import type { Store } from '../store';
import { fillConversations } from './conversations';
import { people, visitor } from './people';
import { Random } from './random';

/** Moves an invented town into the empty services. */
export function fillTown(store: Store, conversations: Conversations, sizes: { threads: number; messages: number }): void {
  const random = new Random(2026);
  const { username, password } = anonymousAccount;
  const { companyId } = town;
  store.put('Company', companyId, { name: 'UBND thị xã Bình An', acronym: 'BA', domain: 'thixabinhan.vn', config: '{}' });

  for (const person of people) {
    const email = person === visitor ? username : `${person.account}@thixabinhan.vn`;
    const { id, account, fullName, phone } = person;
    store.put('User', id, { account, fullName, email, phone, avatar: `${HERE}/pictures/faces/${id}.png?v=1`, online: random.chance(0.3) });
    // Everyone here shares a password: it only opens this sample town.
    store.put('Account', id, { email, password });
    store.link('HasCompany', id, { id: companyId, score: 1 });
  }
  fillConversations(store, conversations, random, sizes);
}
