import { useSelector } from 'react-redux';
import { NewItemPill } from '../../../base/components/lists/NewItemPill';
import type { Id, RootState } from '../../../base/types';
import { commentSelectors } from '../../selectors';
import { plainText } from './commentText';

/** Leads to a comment that came while something else is being read. */
export function NewCommentPill({ commentId, onPress }: { commentId: Id; onPress: () => void }) {
  const comment = useSelector((state: RootState) => commentSelectors.get(state, commentId));
  if (!comment) return null;
  return <NewItemPill kind="Bình luận mới" userId={comment.get('data').get('userId')} text={plainText(comment) || 'Tệp đính kèm'} onPress={onPress} />;
}
