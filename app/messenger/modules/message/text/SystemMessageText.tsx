import type { StyleProp, TextStyle } from 'react-native';
import { AppText } from '../../../../base/components';
import { messageText } from '../../../messageText';
import type { Message } from '../../../types';

interface Props {
  message: Message;
  style?: StyleProp<TextStyle>;
}

/** A line that the system adds to a conversation; it marks names as bold, which such a small text leaves out. */
export const SystemMessageText = ({ message, style }: Props) => (
  <AppText text={messageText(message.get('data')).replace(/<\/?b>/g, '')} style={style} />
);
