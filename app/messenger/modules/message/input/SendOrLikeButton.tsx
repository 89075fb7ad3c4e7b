import { useSyncExternalStore } from 'react';
import type { FieldStore } from '../../../../base/components/richText';
import { LikeGlyph } from '../text/LikeGlyph';
import { BarButton } from './BarButton';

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
  const hasText = useSyncExternalStore(field.follow, () => field.text !== '');
  return hasText || isAlwaysSend ? (
    <BarButton icon="send" label="Gửi" color={color} onPress={onSend} />
  ) : (
    <BarButton label="Thích" color={color} onPress={onLike}>
      <LikeGlyph width={26} height={26} color={color} />
    </BarButton>
  );
}
