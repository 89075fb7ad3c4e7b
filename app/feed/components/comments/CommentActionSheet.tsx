import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { BottomSheet, SheetOption } from '../../../base/components/layers/BottomSheet';
import { copyAndTell } from '../../../base/copyAndTell';
import { isTemporaryId } from '../../../base/edgeState';
import type { RootState } from '../../../base/types';
import { tolm_red } from '../../../contants/styles';
import { isMe } from '../../../session/selectors';
import { commentUiAction } from '../../actions';
import type { Comment } from '../../types';
import type { CommentPlaceProps } from './CommentItem';
import { plainText } from './commentText';

interface Props extends CommentPlaceProps {
  comment: Comment;
  onClose: () => void;
  onEdit: () => void;
}

/** What the user may do with a comment. */
export function CommentActionSheet({ parentId, header, comment, onClose, onEdit }: Props) {
  const dispatch = useDispatch();
  const data = comment.get('data');
  const id = data.get('id');
  const isMine = useSelector((state: RootState) => isMe(state, data.get('userId')));
  // The home news take no edits.
  const mayEdit = isMine && !header;
  // Whoever corrects it goes on from what it says by now, here or on another device.
  useEffect(() => {
    if (mayEdit && !isTemporaryId(id)) dispatch(commentUiAction.getMidComment(parentId, id));
  }, [dispatch, id, mayEdit, parentId]);
  const copy = () => {
    onClose();
    void copyAndTell(plainText(comment));
  };
  const remove = () => {
    onClose();
    dispatch(header ? commentUiAction.removeHome(parentId, id, header) : commentUiAction.remove(parentId, id));
  };
  return (
    <BottomSheet label="Tùy chọn bình luận" onClose={onClose}>
      <SheetOption icon="copy-outline" label="Sao chép" onPress={copy} />
      {mayEdit && <SheetOption icon="create-outline" label="Sửa" onPress={onEdit} />}
      {isMine && <SheetOption icon="trash-outline" label="Xóa" color={tolm_red} onPress={remove} />}
      <SheetOption icon="close" label="Hủy" onPress={onClose} />
    </BottomSheet>
  );
}
