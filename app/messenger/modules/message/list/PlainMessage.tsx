import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { AppText } from '../../../../base/components';
import type { Id, RootState } from '../../../../base/types';
import { getMeId, messagesSelector } from '../../../selectors';

export interface MessageProps {
  threadId: Id;
  messageId: Id;
  isFirst: boolean;
  isLast: boolean;
  senderId: string;
  conversationId: string;
  dateId: string;
  onPressQuote: (messageId: Id) => void;
}

/** Stands in until the bubbles are there. */
export function PlainMessage({ messageId }: MessageProps) {
  const data = useSelector((state: RootState) => messagesSelector.get(state, messageId))?.get('data');
  const isMe = useSelector(getMeId) === data?.get('senderId');
  return (
    <View style={{ alignItems: isMe ? 'flex-end' : 'flex-start' }}>
      <View style={{ maxWidth: '80%', padding: 10, borderRadius: 17, backgroundColor: isMe ? '#3f51b5' : '#f0f0f0' }}>
        <AppText text={data?.get('type') === 'text' ? String(data.get('content')) : data?.get('type')} style={{ color: isMe ? '#fff' : '#000' }} />
      </View>
    </View>
  );
}
