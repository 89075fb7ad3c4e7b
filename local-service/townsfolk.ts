import { randomUUID } from 'node:crypto';
import type { Conversation, MessageData } from './conversations';
import type { Delivery } from './delivery';
import type { RealTime } from './realTime';
import { answerTo } from './routes/chatbot';

const replies = [
  'Dạ, để tôi kiểm tra rồi báo lại nhé.',
  'Cảm ơn bạn, tôi nhận được rồi.',
  'Được ạ 👍',
  'Bạn chờ tôi một chút nhé.',
  'Vâng, có gì tôi nhắn lại ngay.',
];

/** Lets the people whom nobody plays read what they are sent and, in a direct conversation, answer. */
export function wakeTownsfolk(delivery: Delivery, realTime: RealTime): void {
  let turn = 0;
  delivery.onSent = (conversation, message) => {
    if (!realTime.isOnline(message.senderId)) return;
    const present = [...conversation.members.keys()].filter((id) => id !== message.senderId && !realTime.isOnline(id));
    present.slice(0, 6).forEach((personId, index) => {
      const time = message.createdDate;
      after(700, () => delivery.mark(conversation, personId, { lastReceived: time }));
      after(2000 + index * 900, () => delivery.mark(conversation, personId, { lastRead: time }));
    });
    const [only] = present;
    if (conversation.type === 'chat' && only) after(4000, () => answer(conversation, only, message));
  };

  const answer = (conversation: Conversation, personId: string, { id, content }: MessageData) => {
    // Several lines in a row get one answer, to the last.
    if (conversation.messages[0]?.id !== id) return;
    const text = answerTo(String(content))?.answer ?? replies[turn++ % replies.length] ?? '';
    delivery.send(conversation, personId, { offlineId: randomUUID(), content: text, type: 'text' });
  };
}

/** Nothing waits for this when the service stops. */
const after = (delay: number, act: () => void) => void setTimeout(act, delay).unref();
