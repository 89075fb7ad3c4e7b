export {
  notBuilt as AudienceSaga,
  notBuilt as CommentSaga,
  notBuilt as CopyEntrySaga,
  notBuilt as EntryNewSaga,
  notBuilt as EntrySaga,
  notBuilt as GroupNotificationSaga,
  notBuilt as HistorySaga,
  notBuilt as InBlogSaga,
  notBuilt as InFeedSaga,
  notBuilt as NotifyListSaga,
  notBuilt as ReactionSaga,
  notBuilt as SettingSaga,
  notBuilt as TagSaga,
} from '../../base/notBuilt';
export { AnncAppSaga } from './announcements';
export { GetPushSaga } from './push';
