import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { AppText } from '../../base/components';
import { ResendBar } from '../../base/components/ResendBar';
import type { Id, RootState } from '../../base/types';
import { fontSizes, useTheme } from '../../contants/styles';
import { anncAction } from '../actions';
import { entrySelector } from '../selectors';

/**
 * Says that the user's own entry is not with the server yet, and sends it again where that failed. It stands above the
 * entry: below a tall photo nobody would see it.
 */
export function UnsentNote({ entryId, parentId }: { entryId: Id; parentId: Id }) {
  const dispatch = useDispatch();
  const status = useSelector((state: RootState) => entrySelector.getFetchStatus(state, entryId));
  const { colorTimeEntry } = useTheme();
  if (status === 'posting') return <AppText text="Đang gửi…" style={[styles.bar, styles.sending, { color: colorTimeEntry }]} />;
  if (status !== 'PostFailed' && status !== 'PutFailed') return null;
  return (
    <ResendBar
      text="Bài viết gửi lỗi, nhấp để gửi lại"
      onPress={() => dispatch(anncAction.resendAnnc(parentId, entryId))}
      style={styles.bar}
    />
  );
}

const styles = StyleSheet.create({
  bar: { marginHorizontal: 15, minHeight: 36 },
  sending: { fontSize: fontSizes.time, lineHeight: 28 },
});
