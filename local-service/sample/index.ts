import { anonymousAccount } from '../../app/settings/deployments/town';
import type { Conversations } from '../conversations';
import type { Files } from '../files';
import { HERE } from '../here';
import type { Notices } from '../notices';
import type { Store } from '../store';
import { fillConversations } from './conversations';
import { SampleFeed } from './feed';
import { people, visitor } from './people';
import { Random } from './random';
import { fillNotices, fillSocialLife } from './social';
import { fillOrganisation } from './town';

interface Town {
  store: Store;
  conversations: Conversations;
  files: Files;
  notices: Notices;
}

interface Sizes {
  threads: number;
  messages: number;
  entries: number;
  notifications: number;
}

/** Moves an invented town into the empty services. */
export function fillTown(services: Town, sizes: Sizes): void {
  const { store } = services;
  const random = new Random(2026);
  const { username, password } = anonymousAccount;
  for (const person of people) {
    const email = person === visitor ? username : `${person.account}@thixabinhan.vn`;
    const { id, account, fullName, phone } = person;
    const avatar = `${HERE}/pictures/faces/${id}.png?v=1`;
    store.put('User', id, { account, fullName, email, phone, avatar, online: random.chance(0.3) });
    store.documents.set(`${id} /config_users`, { configProfile: { mdq_userName_config: 'fullName' } });
    // Everyone here shares a password: it only opens this sample town.
    store.put('Account', id, { email, password });
  }
  fillOrganisation(store);
  fillConversations(services, random, sizes);
  new SampleFeed(store, services.files, random).fill(sizes.entries);
  fillSocialLife(store, random);
  fillNotices(store, services.notices, sizes.notifications);
}
