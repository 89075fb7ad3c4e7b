import { personOfClient, type Broker } from './broker';
import type { Store } from './store';

export type Interest = 'chat' | 'notify' | 'group' | 'online';

export interface RealTimeMessage {
  method: 'POST' | 'PUT' | 'DELETE';
  parentType: string;
  parentId: string;
  edgeType?: string;
  childType?: string;
  childId?: string;
  body: unknown;
}

/** Knows what each connected client asked to hear about. A lost connection forgets it; clients ask again. */
export class RealTime {
  private readonly interests = new Map<string, Set<string>>();
  /** Set as soon as the broker is open. */
  broker?: Broker;

  constructor(private readonly store: Store) {}

  subscribe(clientId: string, type: Interest, ids: string[]): void {
    const known = this.interests.get(clientId) ?? new Set();
    for (const id of ids) known.add(`${type} ${id}`);
    this.interests.set(clientId, known);
    if (type !== 'online') return;
    // A client that lost its connection took everyone for offline.
    for (const id of ids) {
      if (this.store.get('User', id)?.data.online)
        this.broker?.publish(clientId, topicOf(type, id), presence(id, true));
    }
  }

  unsubscribe(clientId: string, type: Interest, ids: string[]): void {
    for (const id of ids) this.interests.get(clientId)?.delete(`${type} ${id}`);
  }

  /** Sends to every client that asked for one of these ids. */
  publish(type: Interest, id: string, message: RealTimeMessage): void {
    for (const [clientId, known] of this.interests) {
      if (known.has(`${type} ${id}`)) this.broker?.publish(clientId, topicOf(type, id), message);
    }
  }

  connectionChanged(clientId: string, connected: boolean): void {
    if (!connected) this.interests.delete(clientId);
    const personId = personOfClient(clientId);
    const user = this.store.get('User', personId);
    const online = this.isOnline(personId);
    if (!user || user.data.online === online) return;
    user.data.online = online;
    this.publish('online', personId, presence(personId, online));
  }

  isOnline(personId: string): boolean {
    return this.broker?.connected().some((clientId) => personOfClient(clientId) === personId) ?? false;
  }
}

/** Clients recognise notifications by their topic. */
const topicOf = (type: Interest, id: string) =>
  type === 'notify' || type === 'group' ? `${type}/${id}/others/notify` : `${type}/${id}`;

const presence = (personId: string, online: boolean): RealTimeMessage => ({
  method: 'PUT',
  parentType: 'User',
  parentId: personId,
  body: { online },
});
