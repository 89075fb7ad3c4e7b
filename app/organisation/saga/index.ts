export {
  notBuilt as GetCompanySaga,
  notBuilt as groupUserAllSaga,
  notBuilt as leaveGroupSaga,
  notBuilt as messengerTabletSaga,
  notBuilt as ProfileImageAvatar,
} from '../../base/notBuilt';
export { getAppChildSaga } from './appChild';
export { configProfileSaga } from './configProfile';
export { DepartmentSaga, SearchDepartmentSaga } from './departments';
export { GroupSaga } from './groups';
export { UserSaga } from './users';
export { UserSubscribeSaga } from './userSubscribe';
export { watchSubscribeOnlineNotDispatch } from './watchedPresence';
