import Ionicons from '@expo/vector-icons/Ionicons';
import { useRef, useState } from 'react';
import { StyleSheet, View, type GestureResponderEvent, type ViewProps } from 'react-native';
import { useSelector } from 'react-redux';
import { unselectable } from '../../../../base/components/unselectable';
import type { Id, RootState } from '../../../../base/types';
import { themePalettes, tolm_red, useTheme } from '../../../../contants/styles';
import { getColorThread } from '../../../selectors';
import { drag, isCancelling } from './drag';
import { useVoiceMessage } from './useVoiceMessage';

interface Props {
  /** The thread. */
  appId: Id;
  /** Pressed too shortly to record anything. */
  onPress: () => void;
  /** Recording has begun. */
  onLongPress: () => void;
}

/**
 * Records a voice message while it is held, and sends it when it is let go; far from where it was pressed, letting go
 * cancels. Who can't hold it activates it twice.
 */
export function RecordButton({ appId, onPress, onLongPress }: Props) {
  const colorThread = useSelector((state: RootState) => getColorThread(state, appId));
  const color = useTheme() === themePalettes.light ? colorThread : '#fff';
  const { isRecording, begin, end, interrupt } = useVoiceMessage(appId, onLongPress);
  const [isPressed, setPressed] = useState(false);
  const start = useRef({ x: 0, y: 0 });

  const distance = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => ({
    x: pageX - start.current.x,
    y: pageY - start.current.y,
  });
  const press = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    start.current = { x: pageX, y: pageY };
    drag.setValue({ x: 0, y: 0 });
    setPressed(true);
    if (!isRecording) void begin(true);
  };
  const release = (event: GestureResponderEvent) => {
    const { x, y } = distance(event);
    const isWanted = !isCancelling(x, y);
    setPressed(false);
    if (!end(isWanted) && isWanted) onPress();
  };
  // The view hands this on, though its type doesn't know it.
  const activate = (event: { nativeEvent: object }) => {
    // A browser also calls it a click when the pointer is let go.
    if ('detail' in event.nativeEvent && event.nativeEvent.detail !== 0) return;
    if (isRecording) end(true);
    else void begin(false);
  };

  return (
    <View
      accessibilityRole="button"
      accessibilityLabel={isRecording ? 'Gửi tin nhắn thoại' : 'Ghi âm tin nhắn thoại'}
      {...({ focusable: true, onClick: activate } as ViewProps)}
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={press}
      onResponderMove={(event) => drag.setValue(distance(event))}
      onResponderRelease={release}
      // The phone shows something else, such as a call.
      onResponderTerminate={() => {
        setPressed(false);
        drag.setValue({ x: 0, y: 0 });
        interrupt();
      }}
      style={[styles.button, unselectable]}
    >
      <View style={[styles.face, isPressed && styles.pressed, isRecording && styles.recording]}>
        <Ionicons name="mic" size={24} color={isRecording ? '#fff' : color} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  face: { width: 40, height: 40, borderRadius: 20, alignItems: 'center', justifyContent: 'center' },
  pressed: { backgroundColor: '#8e8e8e55', transform: [{ scale: 1.1 }] },
  recording: { backgroundColor: tolm_red },
});
