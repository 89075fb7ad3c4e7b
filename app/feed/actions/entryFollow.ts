import { objectApi } from '../../base/actions';
import { requireArguments } from '../../base/requireArguments';
import type { Id } from '../../base/types';
import { entryFollowObjectApi } from '../api';
import { entryFollowSelector } from '../selectors';

export const entryFollow = {
  /** Asks whether the user follows an entry. */
  get: (objectId: Id) => {
    requireArguments('entryFollow::get', { objectId });
    return objectApi.getUi(undefined, { id: objectId, selector: entryFollowSelector, api: entryFollowObjectApi });
  },
};
