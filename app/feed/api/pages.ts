import { EdgeApi, ObjectApi, ObjectsApi } from '../../base/resources';

export const isFollowUser = new ObjectApi({}, {}, 'isFollow');
export const followUser = new EdgeApi('follow_user');
export const followApi = new ObjectsApi('followers');
export const entryPendingEdgeApi = new EdgeApi('mypage_approval');
export const unapprovalCountApi = new ObjectsApi('unapproval_count');
