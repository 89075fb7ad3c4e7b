export {
  notBuilt as CommentSaga,
} from '../../base/notBuilt';
export { AnncAppSaga } from './announcements';
export { AudienceSaga } from './audience';
export { CollectionSaga } from './collections';
export { CopyEntrySaga } from './copyEntry';
export { EntrySaga } from './entries';
export { EntryNewSaga } from './entryResults';
export { InFeedSaga } from './feeds';
export { GroupNotificationSaga } from './groupNotifications';
export { HistorySaga } from './history';
export { NotifyListSaga } from './notifications';
export { InBlogSaga } from './pages';
export { SettingSaga } from './pageSettings';
export { GetPushSaga } from './push';
export { ReactionSaga } from './reactions';
export { TagSaga } from './tags';
