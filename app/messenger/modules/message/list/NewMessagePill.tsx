import { useEffect, useState } from 'react';
import { Animated, Pressable, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { AppText, OnlineUserAvatar } from '../../../../base/components';
import type { Id, RootState } from '../../../../base/types';
import { fontSizes } from '../../../../contants/styles';
import { messagesSelector } from '../../../selectors';
import { isLike, messageText } from '../../../messageText';
import type { Message } from '../../../types';

interface Props {
  messageId: Id;
  onPress: () => void;
}

/** Tells that somebody wrote while older messages are on screen, and leads there. */
export function NewMessagePill({ messageId, onPress }: Props) {
  const message = useSelector((state: RootState) => messagesSelector.get(state, messageId));
  const [position] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.spring(position, { toValue: 1, bounciness: 3, useNativeDriver: false }).start();
  }, [position]);
  const translateY = position.interpolate({ inputRange: [0, 1], outputRange: [1000, 1] });
  const text = textOf(message);
  return (
    <Animated.View style={[styles.place, { transform: [{ translateY }] }]}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`Tin nhắn mới: ${text}`}
        onPress={onPress}
        style={({ pressed }) => [styles.pill, pressed && styles.pressed]}
      >
        <OnlineUserAvatar userId={message?.get('data').get('senderId') ?? ''} size="small" showOnline={false} />
        <AppText text={text} numberOfLines={1} style={styles.text} />
      </Pressable>
    </Animated.View>
  );
}

function textOf(message: Message | undefined): string {
  const data = message?.get('data');
  if (!data) return '';
  const type = data.get('type');
  if (type === 'photo') return 'đã gửi ảnh';
  if (type === 'file') return 'đã gửi file';
  if (type !== 'text' && type !== 'link') return '';
  return isLike(data) ? '👍' : messageText(data);
}

const styles = StyleSheet.create({
  place: { position: 'absolute', top: '80%', alignSelf: 'center', maxWidth: 250 },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 12,
    borderRadius: 22,
    backgroundColor: '#fff',
    boxShadow: '0 2px 10px #0004',
  },
  pressed: { backgroundColor: '#eef0f8' },
  text: { flexShrink: 1, fontSize: fontSizes.small, color: '#242424' },
});
