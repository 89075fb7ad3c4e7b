import { useRef, useSyncExternalStore } from 'react';
import { ImageButton } from '../../../../base/components';
import { LikeGlyph } from '../../../../base/components/reactions/LikeGlyph';
import type { FieldStore } from '../../../../base/components/richText';
import { DOUBLE_PRESS } from '../../../../platform/app';

interface Props {
  field: FieldStore;
  color: string;
  /** There is nothing to like. */
  isAlwaysSend: boolean;
  onSend: () => void;
  onLike: () => void;
}

/** Sends what is written, or a like while nothing is. */
export function SendOrLikeButton({ field, color, isAlwaysSend, onSend, onLike }: Props) {
  const hasText = useSyncExternalStore(field.follow, () => field.text.trim() !== '');
  const lastSent = useRef(0);
  const send = () => {
    lastSent.current = Date.now();
    onSend();
  };
  const like = () => {
    // Who presses twice to send meant no like, which takes this place as soon as the text has gone.
    if (Date.now() - lastSent.current >= DOUBLE_PRESS) onLike();
  };
  return hasText || isAlwaysSend ? (
    <ImageButton icon="send" label="Gửi" color={color} onPress={send} />
  ) : (
    <ImageButton label="Thích" color={color} onPress={like}>
      <LikeGlyph width={26} height={26} color={color} />
    </ImageButton>
  );
}
