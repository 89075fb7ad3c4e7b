import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ModalWrapper } from '../../../../base/components';
import { ReactionPicker } from '../../../../base/components/reactions/ReactionPicker';
import { useIsNarrow } from '../../../../base/components/screens/useIsNarrow';
import { isTemporaryId } from '../../../../base/edgeState';
import type { Id } from '../../../../base/types';
import type { Message } from '../../../types';
import { MessageOptions } from '../options/MessageOptions';
import { ReplyButton } from './ReplyButton';

interface Props {
  threadId: Id;
  messageId: Id;
  message: Message;
  senderId: string;
  conversationId: string;
  dateId: string;
  /** The height on the screen where the message was pressed. */
  pageY?: number | undefined;
  onHideMenuMess: () => void;
}

const ROW = 48;
const GAP = 12;
/** What the sheet takes at the bottom. */
const SHEET = 176;

/** What can be done with a message: reactions and the answer where it was pressed, the rest at the bottom. */
export function MessageMenu({ threadId, messageId, message, senderId, conversationId, dateId, pageY, onHideMenuMess }: Props) {
  const { bottom } = useSafeAreaInsets();
  const layer = useRef<View>(null);
  const [place, setPlace] = useState<{ top: number; height: number }>();
  const measure = () => layer.current?.measureInWindow((_x, top, _width, height) => setPlace({ top, height }));
  const isNarrow = useIsNarrow();
  const height = isNarrow ? ROW + GAP + ROW : ROW;
  const middle = place && (pageY === undefined ? place.height / 2 : pageY - place.top - 60);
  return (
    <ModalWrapper isVisible label="Tùy chọn tin nhắn" onBackdropPress={onHideMenuMess} onBackButtonPress={onHideMenuMess}>
      <View ref={layer} onLayout={measure} style={styles.layer}>
        {/* Others know it by the name that the server is yet to give it. */}
        {place && middle !== undefined && !isTemporaryId(messageId) && (
          <View
            style={[
              styles.row,
              isNarrow && styles.lines,
              { top: Math.max(8, Math.min(middle - height / 2, place.height - bottom - SHEET - height - 8)) },
            ]}
          >
            <ReactionPicker parentId={messageId} isMessage onHideMenuMess={onHideMenuMess} />
            <ReplyButton {...{ threadId, message, onHideMenuMess }} />
          </View>
        )}
      </View>
      <MessageOptions type={message.get('data').get('type')} {...{ threadId, messageId, message, senderId, conversationId, dateId, onHideMenuMess }} />
    </ModalWrapper>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  row: { position: 'absolute', right: 0, left: 0, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: GAP, pointerEvents: 'box-none' },
  // The answer's button below the faces.
  lines: { flexWrap: 'wrap' },
});
