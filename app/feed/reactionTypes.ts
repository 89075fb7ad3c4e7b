/** The code of each reaction, in the order of the picker. 0 means none as somebody's reaction, and all in a list. */
export const reactionTypes = { like: 1, love: 2, laugh: 4, wonder: 3, sad: 5, angry: 6, thankul: 7 };

export const reactionTypesArr = ['all', ...Object.keys(reactionTypes)];

/** By code: the root key that lists who reacted so. */
export const statePaths = [
  'ReactionAll',
  'ReactionLike',
  'ReactionLove',
  'ReactionWow',
  'ReactionHaha',
  'ReactionSad',
  'ReactionAngry',
  'ReactionThankful',
] as const;

export const REACTION_COLOR = ['#fff', '#3578e5', '#f25268', '#f0ba15', '#f0ba15', '#f0ba15', '#f7714b', '#f7714b'];
