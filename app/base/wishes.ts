import { Map } from 'immutable';
import { createActionNoAppID } from './actions';
import { createReducer, type Handler } from './reducer';
import { stateKeys } from './stateKeys';
import type { PersistentMap, RootState, StoreAction } from './types';

const WISH = { SET: 'WISH_OPEN', REMOVE: 'WISH_CLOSE' };

interface UnsentWish {
  /** Its kind, and what it is about. */
  key: string;
  wish: unknown;
  /** What the server has. */
  stored: unknown;
}

export const wishActions = {
  set: (key: string, wish: unknown, stored: unknown) => createActionNoAppID<UnsentWish>(WISH.SET, { key, wish, stored }),
  remove: (key: string) => createActionNoAppID(WISH.REMOVE, { key }),
};

const set: Handler<PersistentMap> = (state, { payload: { key, ...wish } }: StoreAction<UnsentWish>) => state.set(key, Map(wish));

/** What the user has set on this phone, and the server has neither taken nor refused. The next run goes on with it. */
export const unsentWishesReducer = createReducer<PersistentMap>(Map(), {
  [WISH.SET]: set,
  [WISH.REMOVE]: (state, { payload }) => state.delete(payload.key),
});

export const getUnsentWishes = (state: RootState) => state.get(stateKeys.OpenWishes, Map()) as Map<string, PersistentMap>;
