import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { AppText, TextButton } from '../../../base/components';
import { BarRoom } from '../../../base/components/screens/barRoom';
import { copyAndTell } from '../../../base/copyAndTell';
import type { Id, RootState } from '../../../base/types';
import { useTheme } from '../../../contants/styles';
import { getThreadMessageTmp } from '../../../messenger/selectors';
import { getEntryError, getHeadingColor } from '../../../session/selectors';
import { entrySelector } from '../../selectors';

/** Why nobody can comment on an entry. */
export function whyClosed(state: RootState, entryId: Id): string | undefined {
  if (getEntryError(state).includes(entryId)) return 'Bài viết này không còn nữa.';
  return entrySelector.getSettings(state, entryId).get('disableComment') === true ? 'Tính năng bình luận đã tắt.' : undefined;
}

/** Stands in the place of the field. Whoever was just writing gets their text back. */
export function CommentsClosed({ parentId, reason }: { parentId: Id; reason: string }) {
  const { headerConversation, titleColor } = useTheme();
  const color = useSelector(getHeadingColor);
  const draft = useSelector((state: RootState) => getThreadMessageTmp(state, parentId)?.get('content'));
  return (
    <View accessibilityLiveRegion="polite" style={[styles.bar, { backgroundColor: headerConversation }]}>
      <AppText text={reason} style={{ color: titleColor }} />
      {draft && <TextButton text="Sao chép phần đang viết" color={color} onPress={() => void copyAndTell(draft)} />}
      <BarRoom />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { minHeight: 52, alignItems: 'center', justifyContent: 'center', paddingVertical: 4, paddingHorizontal: 15, boxShadow: '0 -1px 4px #0002' },
});
