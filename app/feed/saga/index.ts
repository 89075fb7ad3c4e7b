export {
  notBuilt as AudienceSaga,
  notBuilt as CopyEntrySaga,
  notBuilt as EntryNewSaga,
  notBuilt as EntrySaga,
  notBuilt as GroupNotificationSaga,
  notBuilt as HistorySaga,
  notBuilt as InBlogSaga,
  notBuilt as InFeedSaga,
  notBuilt as NotifyListSaga,
  notBuilt as SettingSaga,
  notBuilt as TagSaga,
} from '../../base/notBuilt';
export { AnncAppSaga } from './announcements';
export { CommentSaga } from './comments';
export { GetPushSaga } from './push';
export { ReactionSaga } from './reactions';
