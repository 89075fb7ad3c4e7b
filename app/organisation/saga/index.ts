export {
  notBuilt as configProfileSaga,
  notBuilt as DepartmentSaga,
  notBuilt as GetCompanySaga,
  notBuilt as GroupSaga,
  notBuilt as groupUserAllSaga,
  notBuilt as leaveGroupSaga,
  notBuilt as messengerTabletSaga,
  notBuilt as ProfileImageAvatar,
  notBuilt as SearchDepartmentSaga,
  notBuilt as UserSaga,
} from '../../base/notBuilt';
