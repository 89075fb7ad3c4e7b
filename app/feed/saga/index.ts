export {
  notBuilt as AudienceSaga,
<<<<<<< HEAD
  notBuilt as CommentSaga,
=======
  notBuilt as CopyEntrySaga,
  notBuilt as EntryNewSaga,
  notBuilt as EntrySaga,
>>>>>>> comments
  notBuilt as GroupNotificationSaga,
  notBuilt as InBlogSaga,
  notBuilt as NotifyListSaga,
  notBuilt as SettingSaga,
} from '../../base/notBuilt';
export { AnncAppSaga } from './announcements';
<<<<<<< HEAD
export { CopyEntrySaga } from './copyEntry';
export { EntrySaga } from './entries';
export { EntryNewSaga } from './entryResults';
export { InFeedSaga } from './feeds';
export { HistorySaga } from './history';
export { TagSaga } from './tags';
=======
export { CommentSaga } from './comments';
>>>>>>> comments
export { GetPushSaga } from './push';
export { ReactionSaga } from './reactions';
