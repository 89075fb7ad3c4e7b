import { useState, type ReactElement } from 'react';
import type { Id } from '../../../base/types';
import type { Comment } from '../../types';
import { CommentInput } from './CommentInput';
import type { CommentPlaceProps } from './CommentItem';
import { CommentList } from './CommentList';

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
  const [quote, setQuote] = useState<Comment>();
  return (
    <>
      <CommentList {...place} head={head} commentId={commentId} onReply={canWrite ? setQuote : undefined} />
      {canWrite && <CommentInput {...place} key={place.parentId} showKeyBoard={showKeyBoard} quote={quote} onRemoveQuote={() => setQuote(undefined)} />}
    </>
  );
}
