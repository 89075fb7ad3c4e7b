import { StyleSheet, View } from 'react-native';
import { ImageButton } from '../../../../base/components';
import { AttachFileButton } from '../../../../base/components/input/AttachFileButton';
import type { Id } from '../../../../base/types';
import { RecordButton } from '../voice/RecordButton';
import { useSendFiles } from './useSendFiles';

interface Props {
  threadId: Id;
  color: string;
  isExpanded: boolean;
  setExpanded: (isExpanded: boolean) => void;
  onShowPhotos: () => void;
  /** Tells how to record: a short press doesn't. */
  onShowHint: (isShown: boolean) => void;
}

/** What can be sent besides text; put away while the text needs the room. */
export function BarOptions({ threadId, color, isExpanded, setExpanded, onShowPhotos, onShowHint }: Props) {
  const sendFiles = useSendFiles(threadId);
  return (
    <View style={[styles.options, isExpanded && styles.closed]}>
      {isExpanded ? (
        <ImageButton icon="chevron-forward" label="Hiện các lựa chọn gửi" color={color} onPress={() => setExpanded(false)} />
      ) : (
        <>
          <ImageButton icon="add-circle" label="Mở rộng ô nhập" color={color} onPress={() => setExpanded(true)} />
          <AttachFileButton label="Gửi tệp" color={color} onPick={sendFiles} />
          <ImageButton icon="image" label="Gửi ảnh" color={color} onPress={onShowPhotos} />
          <RecordButton appId={threadId} onPress={() => onShowHint(true)} onLongPress={() => onShowHint(false)} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  options: {
    width: 4 * 44,
    flexDirection: 'row',
    overflow: 'hidden',
    // For browsers; phones animate the whole layout.
    ...({ transitionProperty: 'width', transitionDuration: '200ms', transitionTimingFunction: 'linear' } as object),
  },
  closed: { width: 44 },
});
