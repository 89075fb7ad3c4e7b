import { objectApi } from '../../base/actions';
import { listSliceSelectors } from '../../base/edgeState';
import { bindSelectors } from '../../base/reducer';
import { stateKeys } from '../../base/stateKeys';
import type { Id } from '../../base/types';
import { areaFollowApi } from '../api';

/** The first areas that a user follows. */
export function getListFollow(userId: Id, searchParams: Record<string, unknown> = { limit: 10 }) {
  if (!userId) throw new Error('feedUi::getList::userId bắt buộc truyền.');
  return objectApi.getListUi(searchParams, {
    parentId: userId,
    selector: bindSelectors(listSliceSelectors, [stateKeys.HasArea]),
    api: areaFollowApi,
    actionKey: 'areaUiAction.getListFollow',
    mainStateKey: stateKeys.HasArea,
  });
}
