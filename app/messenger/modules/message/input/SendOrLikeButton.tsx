import { useSyncExternalStore } from 'react';
import { ImageButton } from '../../../../base/components';
import type { FieldStore } from '../../../../base/components/richText';
import { LikeGlyph } from '../text/LikeGlyph';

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
  return hasText || isAlwaysSend ? (
    <ImageButton icon="send" label="Gửi" color={color} onPress={onSend} />
  ) : (
    <ImageButton label="Thích" color={color} onPress={onLike}>
      <LikeGlyph width={26} height={26} color={color} />
    </ImageButton>
  );
}
