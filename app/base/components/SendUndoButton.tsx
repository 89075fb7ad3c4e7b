import { useEffect, useRef, useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { fontSizes, tolm_blue, useTheme } from '../../contants/styles';
import { AppText } from './AppText';

const TIME_TO_UNDO = 3000;
const labels = { ready: 'Gửi', pending: 'Hoàn tác', sent: 'Đã gửi' };

interface Props {
  /** Answers false when there was nothing to send. */
  onSend: () => boolean | void;
  /** It was sent by another button, or before this one was drawn. */
  isSent?: boolean;
}

/** Sends after a pause in which the press can be taken back. Leaving the screen doesn't take it back. */
export function SendUndoButton({ onSend, isSent = false }: Props) {
  const { colorIconMessPost } = useTheme();
  const [ownStatus, setStatus] = useState<keyof typeof labels>('ready');
  const status = isSent ? 'sent' : ownStatus;
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    if (isSent) clearTimeout(timer.current);
  }, [isSent]);

  const press = () => {
    if (status === 'pending') {
      clearTimeout(timer.current);
      return setStatus('ready');
    }
    setStatus('pending');
    timer.current = setTimeout(() => setStatus(onSend() === false ? 'ready' : 'sent'), TIME_TO_UNDO);
  };

  return (
    <Pressable
      accessibilityRole="button"
      disabled={status === 'sent'}
      onPress={press}
      style={({ pressed }) => [styles.button, status !== 'ready' && styles.quiet, pressed && styles.pressed]}
    >
      <AppText text={labels[status]} style={[styles.label, { color: colorIconMessPost }, styles[status]]} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  button: {
    minWidth: 92,
    minHeight: 44,
    paddingHorizontal: 14,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: tolm_blue,
  },
  quiet: { backgroundColor: 'transparent' },
  pressed: { opacity: 0.7 },
  label: { fontSize: fontSizes.small },
  ready: { color: '#fff' },
  pending: {},
  sent: { opacity: 0.3 },
});
