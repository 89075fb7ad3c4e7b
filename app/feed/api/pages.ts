import { EdgeApi, ObjectApi, ObjectsApi } from '../../base/resources';
import type { ApiResult } from '../../base/types';

export const isFollowUser = new ObjectApi({}, {}, 'isFollow');
export const followUser = new EdgeApi('follow_user');
export const followApi = new ObjectsApi('followers');
export const unapprovalCountApi = new ObjectsApi('unapproval_count');

class ApprovalApi extends EdgeApi {
  /** What no longer waits has been approved by an earlier try, whose answer got lost. */
  override async put(...asked: Parameters<EdgeApi['put']>): Promise<ApiResult> {
    const result = await super.put(...asked);
    return result.error?.response?.status === 404 ? { response: { status: 204 } } : result;
  }
}
export const entryPendingEdgeApi = new ApprovalApi('mypage_approval');
