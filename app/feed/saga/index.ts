export {
  notBuilt as AudienceSaga,
  notBuilt as GroupNotificationSaga,
  notBuilt as InBlogSaga,
  notBuilt as NotifyListSaga,
  notBuilt as SettingSaga,
} from '../../base/notBuilt';
export { AnncAppSaga } from './announcements';
export { CommentSaga } from './comments';
export { CopyEntrySaga } from './copyEntry';
export { EntrySaga } from './entries';
export { EntryNewSaga } from './entryResults';
export { InFeedSaga } from './feeds';
export { HistorySaga } from './history';
export { TagSaga } from './tags';
export { GetPushSaga } from './push';
export { ReactionSaga } from './reactions';
