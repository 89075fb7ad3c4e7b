import { randomBytes } from 'node:crypto';

const DAY = 86_400_000;
const GRACE_AFTER_RENEWAL = 60_000;

interface Session {
  personId: string;
  expires: number;
}

/** Who holds which token. */
export class Sessions {
  private readonly sessions = new Map<string, Session>();

  open(personId: string): { token: string; exp: number } {
    const token = randomBytes(24).toString('hex');
    const exp = Date.now() + 30 * DAY;
    this.sessions.set(token, { personId, expires: exp });
    return { token, exp };
  }

  /** Requests that left with the old token may still be on their way, so it lives on for a minute. */
  renew(token: string): string | undefined {
    const session = this.sessions.get(token);
    const personId = this.personOf(token);
    if (!session || !personId) return undefined;
    session.expires = Math.min(session.expires, Date.now() + GRACE_AFTER_RENEWAL);
    return this.open(personId).token;
  }

  personOf(token: string | undefined): string | undefined {
    const session = token ? this.sessions.get(token) : undefined;
    return session && session.expires > Date.now() ? session.personId : undefined;
  }
}
