import type { StyleProp, TextStyle } from 'react-native';
import { AppText } from '../../../../base/components';
import { systemText } from '../../../messageText';
import type { Message } from '../../../types';

interface Props {
  message: Message;
  style?: StyleProp<TextStyle>;
}

/** A line that the system adds to a conversation. */
export const SystemMessageText = ({ message, style }: Props) => (
  <AppText text={systemText(message.get('data'))} style={style} />
);
