import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { ResendBar } from '../../base/components/ResendBar';
import type { Id, RootState } from '../../base/types';
import { anncAction } from '../actions';
import { entrySelector } from '../selectors';

/** Says that the user's own entry is not with the server, and sends it again. */
export function UnsentNote({ entryId, parentId }: { entryId: Id; parentId: Id }) {
  const dispatch = useDispatch();
  const status = useSelector((state: RootState) => entrySelector.getFetchStatus(state, entryId));
  if (status !== 'PostFailed' && status !== 'PutFailed') return null;
  return (
    <ResendBar
      text="Bài viết gửi lỗi, nhấp để gửi lại"
      onPress={() => dispatch(anncAction.resendAnnc(parentId, entryId))}
      style={styles.bar}
    />
  );
}

const styles = StyleSheet.create({ bar: { marginHorizontal: 15, minHeight: 36 } });
