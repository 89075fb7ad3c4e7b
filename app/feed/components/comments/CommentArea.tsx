import { useCallback, type ReactElement } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { AboveBar } from '../../../base/components/screens/barRoom';
import { serverIdOf } from '../../../base/serverIds';
import type { Id, PersistentMap, RootState } from '../../../base/types';
import { uiAppActions } from '../../../messenger/actions';
import { getReplyMessageThread } from '../../../messenger/selectors';
import { commentSelectors } from '../../selectors';
import type { Comment } from '../../types';
import { CommentInput } from './CommentInput';
import type { CommentPlaceProps } from './CommentItem';
import { CommentList } from './CommentList';
import { CommentsClosed, whyClosed } from './CommentsClosed';

interface Props extends CommentPlaceProps {
  /** What the comments are about; it scrolls with them. */
  head?: ReactElement | undefined;
  commentId?: Id | undefined;
  /** Whether the user may write here. */
  canWrite: boolean;
  /** Opened to write. */
  showKeyBoard?: boolean | undefined;
}

/** What people say about an entry, and where one joins in. */
export function CommentArea({ head, commentId, canWrite, showKeyBoard = false, ...place }: Props) {
  const { parentId } = place;
  const dispatch = useDispatch();
  // Kept with the draft. What was taken back since isn't there: an answer would bring it back to all.
  const quote = useSelector((state: RootState) => {
    const id = getReplyMessageThread(state, parentId)?.get('data').get('id');
    return id ? commentSelectors.get(state, serverIdOf(id)) : undefined;
  });
  const answer = useCallback(
    (comment: Comment) => dispatch(uiAppActions.ui.addReplyMessageThread(parentId, comment as unknown as PersistentMap)),
    [dispatch, parentId],
  );
  const closed = useSelector((state: RootState) => whyClosed(state, place.parentId));
  const isOpen = canWrite && !closed;
  return (
    <>
      <AboveBar isAbove={Boolean(isOpen || closed)}>
        <CommentList {...place} head={head} commentId={commentId} onReply={isOpen ? answer : undefined} />
      </AboveBar>
      {isOpen && (
        <CommentInput
          {...place}
          key={place.parentId}
          showKeyBoard={showKeyBoard}
          quote={quote}
          onRemoveQuote={() => dispatch(uiAppActions.ui.removeReplyMessageThread(parentId))}
        />
      )}
      {closed && <CommentsClosed parentId={place.parentId} reason={closed} />}
    </>
  );
}
