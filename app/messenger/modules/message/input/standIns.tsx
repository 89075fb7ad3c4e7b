import type { PhotoEntry } from '../../../../platform/photos';
import { BarButton } from './BarButton';

// Until these are built.
export const RecordButton = ({ onPress }: { appId: string; onPress: () => void; onLongPress: () => void }) => (
  <BarButton icon="mic" label="Ghi âm" color="#3f51b5" onPress={onPress} />
);
export const RecordHintBubble = (_: { onClose: () => void }) => null;
export const MediaKeyboardScreen = (_: {
  height: number; onPress: (photos: PhotoEntry[]) => void; onUpdateStatusKeyboard: (isShown: boolean) => void;
}) => null;
