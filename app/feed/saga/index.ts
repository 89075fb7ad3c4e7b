export {
<<<<<<< HEAD
  notBuilt as AnncAppSaga,
=======
  notBuilt as AudienceSaga,
>>>>>>> entries
  notBuilt as CommentSaga,
  notBuilt as CopyEntrySaga,
  notBuilt as EntryNewSaga,
  notBuilt as EntrySaga,
  notBuilt as HistorySaga,
  notBuilt as InBlogSaga,
  notBuilt as InFeedSaga,
<<<<<<< HEAD
  notBuilt as ReactionSaga,
=======
  notBuilt as NotifyListSaga,
  notBuilt as SettingSaga,
>>>>>>> comments
  notBuilt as TagSaga,
} from '../../base/notBuilt';
export { AnncAppSaga } from './announcements';
export { GetPushSaga } from './push';
<<<<<<< HEAD
export { AudienceSaga } from './audience';
export { GroupNotificationSaga } from './groupNotifications';
export { NotifyListSaga } from './notifications';
export { SettingSaga } from './pageSettings';
=======
export { ReactionSaga } from './reactions';
>>>>>>> comments
