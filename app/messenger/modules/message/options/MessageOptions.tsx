import type { Id } from '../../../../base/types';
import type { Message } from '../../../types';

export interface MessageOptionsProps {
  type: string;
  threadId: Id;
  messageId: Id;
  message: Message;
  /** The groups that hold the message in the list. */
  senderId: string;
  conversationId: string;
  dateId: string;
  onHideMenuMess: () => void;
}

/** Stands in until the sheet is there. */
export const MessageOptions = (_props: MessageOptionsProps) => null;
