export {
  notBuilt as CommentSaga,
  notBuilt as CopyEntrySaga,
  notBuilt as EntryNewSaga,
  notBuilt as EntrySaga,
  notBuilt as HistorySaga,
  notBuilt as InFeedSaga,
  notBuilt as TagSaga,
} from '../../base/notBuilt';
export { AnncAppSaga } from './announcements';
export { AudienceSaga } from './audience';
export { GroupNotificationSaga } from './groupNotifications';
export { NotifyListSaga } from './notifications';
export { InBlogSaga } from './pages';
export { SettingSaga } from './pageSettings';
export { GetPushSaga } from './push';
export { ReactionSaga } from './reactions';
