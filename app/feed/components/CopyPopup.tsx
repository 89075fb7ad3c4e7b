import { Pressable, StyleSheet } from 'react-native';
import { useDispatch, useStore } from 'react-redux';
import { AppText, ModalWrapper } from '../../base/components';
import type { Id, RootState } from '../../base/types';
import { fontSizes, tolm_black } from '../../contants/styles';
import { copyEntry } from '../actions';
import { parseEntryContent } from '../parseContent';
import { entrySelector } from '../selectors';

interface Props {
  entryId: Id;
  /** How far down the window the finger is. */
  pressedAt: number;
  onClose: () => void;
}

/** Above the finger, where it hides nothing. */
const ABOVE = 82;
const EDGE = 10;

export function CopyPopup({ entryId, pressedAt, onClose }: Props) {
  const dispatch = useDispatch();
  const { getState } = useStore<RootState>();
  const copy = () => {
    const entry = entrySelector.get(getState(), entryId);
    dispatch(copyEntry({ entry, entryId, hasDetail: entry?.get('data').get('hasDetail'), read: parseEntryContent, onCancel: onClose }));
  };
  return (
    <ModalWrapper isVisible label="Sao chép bài viết" onBackdropPress={onClose} onBackButtonPress={onClose}>
      <Pressable
        accessibilityRole="button"
        onPress={copy}
        style={({ pressed }) => [styles.popup, { top: Math.max(EDGE, pressedAt - ABOVE) }, pressed && styles.pressed]}
      >
        <AppText text="Sao chép" style={styles.text} />
      </Pressable>
    </ModalWrapper>
  );
}

const styles = StyleSheet.create({
  popup: {
    position: 'absolute', left: EDGE, width: '25%', minWidth: 96, minHeight: 44, justifyContent: 'center', padding: 10, borderRadius: 6,
    backgroundColor: '#fff', boxShadow: '0 2px 8px #0004',
  },
  pressed: { backgroundColor: '#eef0f8' },
  text: { fontSize: fontSizes.large, color: tolm_black },
});
