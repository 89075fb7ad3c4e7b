import { useSelector } from 'react-redux';
import { NewItemPill } from '../../../../base/components/NewItemPill';
import type { Id, RootState } from '../../../../base/types';
import { isLike, isSystemLine, messageLine, systemText } from '../../../messageText';
import { messagesSelector } from '../../../selectors';
import type { Message } from '../../../types';

interface Props {
  messageId: Id;
  onPress: () => void;
}

/** Leads to a message that came while older ones are on screen. */
export function NewMessagePill({ messageId, onPress }: Props) {
  const message = useSelector((state: RootState) => messagesSelector.get(state, messageId));
  return <NewItemPill kind="Tin nhắn mới" userId={message?.get('data').get('senderId') ?? ''} text={textOf(message)} onPress={onPress} />;
}

function textOf(message: Message | undefined): string {
  const data = message?.get('data');
  if (!data) return '';
  const type = data.get('type');
  if (type === 'photo') return 'đã gửi ảnh';
  if (type === 'file') return 'đã gửi file';
  if (isSystemLine(data)) return systemText(data);
  return isLike(data) ? '👍' : messageLine(data);
}
