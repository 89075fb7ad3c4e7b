import { Map } from 'immutable';
import { createActionNoAppID } from './actions';
import { createReducer, type Handler } from './reducer';
import { stateKeys } from './stateKeys';
import type { PersistentMap, RootState, StoreAction } from './types';

const WISH = { OPEN: 'WISH_OPEN', CLOSE: 'WISH_CLOSE' };

interface OpenWish {
  /** Its kind, and what it is about. */
  key: string;
  wish: unknown;
  /** What the server has. */
  stored: unknown;
}

export const wishActions = {
  open: (key: string, wish: unknown, stored: unknown) => createActionNoAppID<OpenWish>(WISH.OPEN, { key, wish, stored }),
  close: (key: string) => createActionNoAppID(WISH.CLOSE, { key }),
};

const open: Handler<PersistentMap> = (state, { payload: { key, ...wish } }: StoreAction<OpenWish>) => state.set(key, Map(wish));

/** What the user has set on this phone, and the server has neither taken nor refused. The next run goes on with it. */
export const openWishesReducer = createReducer<PersistentMap>(Map(), {
  [WISH.OPEN]: open,
  [WISH.CLOSE]: (state, { payload }) => state.delete(payload.key),
});

export const getOpenWishes = (state: RootState) => state.get(stateKeys.OpenWishes, Map()) as Map<string, PersistentMap>;
