import { Map } from 'immutable';
import { convert } from '../../base/persistent';
import { createReducer } from '../../base/reducer';
import { TIME_TURN_OFF } from '../actions/timeTurnOff';
import type { ThreadMutes } from '../selectors/timeTurnOff';

export const turnOffPopUpReducer = createReducer<ThreadMutes>(Map(), {
  [TIME_TURN_OFF.ADD_ALL]: (mutes, { payload }) => mutes.merge((convert(payload) ?? {}) as ThreadMutes),
  [TIME_TURN_OFF.ADD_TIME]: (mutes, { payload }) => mutes.setIn([payload.id, 'timestamp'], payload.time),
  [TIME_TURN_OFF.REMOVE]: (mutes, { payload }) => mutes.delete(payload.id),
});
