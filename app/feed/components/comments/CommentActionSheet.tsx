import { useDispatch, useSelector } from 'react-redux';
import { BottomSheet, SheetOption } from '../../../base/components/BottomSheet';
import { copyAndTell } from '../../../base/copyAndTell';
import { tolm_red } from '../../../contants/styles';
import { getMeId } from '../../../session/selectors';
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
  const isMine = useSelector(getMeId) === data.get('userId');
  const copy = () => {
    onClose();
    void copyAndTell(plainText(comment));
  };
  const remove = () => {
    onClose();
    dispatch(header ? commentUiAction.removeHome(parentId, data.get('id'), header) : commentUiAction.remove(parentId, data.get('id')));
  };
  return (
    <BottomSheet label="Tùy chọn bình luận" onClose={onClose}>
      <SheetOption icon="copy-outline" label="Sao chép" onPress={copy} />
      {/* The home news take no edits. */}
      {isMine && !header && <SheetOption icon="create-outline" label="Sửa" onPress={onEdit} />}
      {isMine && <SheetOption icon="trash-outline" label="Xóa" color={tolm_red} onPress={remove} />}
      <SheetOption icon="close" label="Hủy" onPress={onClose} />
    </BottomSheet>
  );
}
