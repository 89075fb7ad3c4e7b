import { useDispatch, useSelector } from 'react-redux';
import type { Id, RootState } from '../../base/types';
import { getMeId } from '../../session/selectors';
import { reaction } from '../actions';
import { reactionTypes } from '../reactionTypes';
import { reactionAllSelector, reactionCodeSelector } from '../selectors';

const NONE = 0;

/** Whether the user likes an entry or a comment, how many react to it, and how to change one's mind. */
export function useLike(objectId: Id) {
  const dispatch = useDispatch();
  const meId = useSelector(getMeId);
  const isLiked = useSelector((state: RootState) => Boolean(reactionCodeSelector.getReactType(state, objectId, meId, NONE)));
  const total = useSelector((state: RootState) => reactionAllSelector.getTotal(state, objectId) ?? 0);
  const toggle = () => dispatch(reaction.updateReactType(objectId, isLiked ? NONE : reactionTypes.like));
  return { isLiked, total, toggle };
}
