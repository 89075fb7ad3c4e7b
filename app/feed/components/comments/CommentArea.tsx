import type { ReactElement } from 'react';
import { useSelector } from 'react-redux';
import { AboveBar } from '../../../base/components/barRoom';
import { useChosen } from '../../../base/components/input/useDraft';
import { serverIdOf } from '../../../base/serverIds';
import type { Id, RootState } from '../../../base/types';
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
  const [chosen, setQuote] = useChosen<Comment | undefined>('quote', place.parentId, undefined);
  // An answer would bring back to all what was taken back.
  const quote = useSelector((state: RootState) =>
    (chosen && commentSelectors.get(state, serverIdOf(chosen.get('data').get('id'))) ? chosen : undefined));
  const closed = useSelector((state: RootState) => whyClosed(state, place.parentId));
  const isOpen = canWrite && !closed;
  return (
    <>
      <AboveBar isAbove={Boolean(isOpen || closed)}>
        <CommentList {...place} head={head} commentId={commentId} onReply={isOpen ? setQuote : undefined} />
      </AboveBar>
      {isOpen && (
        <CommentInput
          {...place}
          key={place.parentId}
          showKeyBoard={showKeyBoard}
          quote={quote}
          onRemoveQuote={() => setQuote(undefined)}
        />
      )}
      {closed && <CommentsClosed parentId={place.parentId} reason={closed} />}
    </>
  );
}
