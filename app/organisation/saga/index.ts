export { getAppChildSaga } from './appChild';
export { GetCompanySaga } from './companies';
export { configProfileSaga } from './configProfile';
export { DepartmentSaga, messengerTabletSaga, SearchDepartmentSaga } from './departments';
export { GroupSaga } from './groups';
export { ProfileImageAvatar } from './profileImages';
export { UserSaga } from './users';
export { UserSubscribeSaga } from './userSubscribe';
export { watchSubscribeOnlineNotDispatch } from './watchedPresence';
