import { OBJECT_API } from '../../base/actions';
import { watchEach } from '../../base/keepAlive';
import { read } from '../../base/read';
import type { StoreAction } from '../../base/types';
import { getMeId } from '../../session/selectors';

/** Notes in each request for a list who asks: somebody else may be signed in by the time of the answer. */
export const watchAskedBy = watchEach(OBJECT_API.GET_LIST.REQUEST, function* noteWhoAsks({ payload }: StoreAction<StoreAction>) {
  payload.condition.askedBy = yield* read(getMeId);
});
