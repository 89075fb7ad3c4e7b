import type { LocalService } from '../../../local-service';
import type { Id } from '../../base/types';
import { startClient as startMessenger } from '../../messenger/testing/client';

/** Starts a person's client without its screens, connected and with what this feature offers. Start one after the other. */
export async function startClient(service: LocalService, personId: Id, phone?: Parameters<typeof startMessenger>[2]) {
  const client = await startMessenger(service, personId, phone);
  // These belong to the program just started; a later import would find the next one's.
  return { ...client, feed: { ...(await import('../actions')), ...(await import('../selectors')) } };
}

export type Client = Awaited<ReturnType<typeof startClient>>;
