import type { Conversation, Conversations, MessageData } from '../conversations';
import type { Store } from '../store';
import { people, residents, staff, visitor, type Person } from './people';
import type { Random } from './random';
import { days, exchanges, groupNames, places, times, type Setting } from './talk';

const MINUTE = 60_000;
const USUAL_LENGTH = 90;

interface Sizes {
  threads: number;
  messages: number;
}

/** The first official takes part in everything, so there is one person whose messenger shows it all. */
export function fillConversations(store: Store, conversations: Conversations, random: Random, sizes: Sizes): void {
  const [chief, hotline] = [staff[0], staff.at(-1)];
  if (!chief || !hotline) throw new Error('The town needs officials');
  const add = (threadId: string, members: Person[], name: string, setting: Setting, length: number) => {
    const [creator, ...others] = members;
    if (!creator) return;
    const conversation = conversations.create(threadId, creator.id, name, others.map(({ id }) => id));
    talk(conversation, members, setting, length, store, random);
  };

  const groups = groupNames.slice(0, Math.max(1, Math.ceil(sizes.threads * 0.3)));
  groups.forEach(([name, setting], index) => {
    const crowd = setting === 'office' ? staff : residents;
    const members = [chief, ...random.some(crowd.slice(1), random.between(4, 14))];
    if (index === 0) members.push(visitor);
    const length = index === 0 ? sizes.messages : random.between(USUAL_LENGTH / 2, USUAL_LENGTH * 2);
    add(`gid.${String(400_001 + index)}`, members, name, setting, Math.min(length, sizes.messages));
  });

  const direct = people.filter((person) => person !== chief && person !== visitor).slice(0, sizes.threads - groups.length);
  for (const person of direct) {
    const length = Math.min(random.between(4, USUAL_LENGTH), sizes.messages);
    add(`cid.${person.id}`, [chief, person], '', person.position ? 'office' : 'counter', length);
  }
  for (const official of [hotline, ...staff.slice(5, 8)]) {
    add(`cid.${official.id}`, [visitor, official], '', 'counter', Math.min(12, sizes.messages));
  }
}

/** Fills a conversation from its latest message back into the past. */
function talk(conversation: Conversation, present: Person[], setting: Setting, length: number, store: Store, random: Random) {
  let time = Date.now() - random.between(2, 60 * 30) * MINUTE;
  while (conversation.messages.length < length) {
    const speakers = setting === 'counter' || present.length < 3 ? present : random.some(present, 3);
    for (const line of linesOf(random.pick(exchanges[setting]), random).reverse()) {
      const speaker = speakers[(Number(line[0]) - 1) % speakers.length];
      if (!speaker || conversation.messages.length >= length) break;
      const id = store.newId();
      const content = line.slice(2);
      conversation.messages.push({
        id,
        offlineId: id,
        senderId: speaker.id,
        content,
        createdDate: time,
        type: content.includes('https://') ? 'link' : 'text',
      } satisfies MessageData);
      time -= random.between(8_000, 4 * MINUTE);
    }
    time -= random.between(20, 600) * MINUTE;
  }
  markAsRead(conversation, random);
}

function linesOf(exchange: string, random: Random): string[] {
  const fill: Record<string, () => string> = {
    place: () => random.pick(places),
    time: () => random.pick(times),
    day: () => random.pick(days),
    number: () => String(random.between(2, 9)),
  };
  return exchange.split('\n').map((line) => line.trim().replace(/\{(\w+)\}/g, (slot, name: string) => fill[name]?.() ?? slot));
}

/** Most have read everything; some are a few messages behind. */
function markAsRead({ members, messages }: Conversation, random: Random): void {
  const [latest] = messages;
  if (!latest) return;
  for (const [personId, member] of members) {
    const behind = latest.senderId === personId || random.chance(0.7) ? 0 : random.between(1, 4);
    member.lastReceived = latest.createdDate;
    member.lastRead = (messages[behind] ?? latest).createdDate;
    member.lastSent = messages.find(({ senderId }) => senderId === personId)?.createdDate;
  }
}
