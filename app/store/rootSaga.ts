import type { SagaIterator } from 'redux-saga';
import { all, call } from 'redux-saga/effects';
import { startDetached } from '../base/keepAlive';
import { BaseSaga } from '../base/sagas';
import { PlaceSaga } from '../citizen/saga';
import { getgetAppCDSaga } from '../corona/saga';
import * as feed from '../feed/saga';
import * as files from '../files/saga';
import * as managerment from '../managerment/saga';
import { GetMessengerSaga, timeTurnOffSaga } from '../messenger/saga';
import * as organisation from '../organisation/saga';
import { ReadTextSaga } from '../overview/saga';
import * as shell from '../shell/saga';
import { mqttSubscriptionSaga } from './mqttRouter';
import { SaveUnsentSaga } from './saveUnsent';

/** Starts the sagas of all features; each lives on its own, so that none can end another. */
export function* rootSaga(): SagaIterator {
  const sagas = [
    shell.AuthSaga,
    BaseSaga,
    mqttSubscriptionSaga,
    organisation.UserSubscribeSaga,
    GetMessengerSaga,
    files.UploadSaga,
    shell.getMainAppSagas,
    feed.AnncAppSaga,
    feed.CommentSaga,
    feed.CorrectionSaga,
    organisation.GroupSaga,
    feed.TagSaga,
    feed.ReactionSaga,
    feed.EntryNewSaga,
    feed.GoneSaga,
    feed.NoticedSaga,
    feed.FollowSaga,
    feed.EntrySaga,
    feed.InFeedSaga,
    organisation.SearchDepartmentSaga,
    feed.GroupNotificationSaga,
    feed.HistorySaga,
    feed.GetPushSaga,
    organisation.configProfileSaga,
    organisation.DepartmentSaga,
    organisation.ProfileImageAvatar,
    organisation.UserSaga,
    organisation.GetCompanySaga,
    feed.InBlogSaga,
    feed.NotifyListSaga,
    feed.SettingSaga,
    feed.AudienceSaga,
    timeTurnOffSaga,
    organisation.messengerTabletSaga,
    getgetAppCDSaga,
    managerment.getCalendarSagas,
    managerment.getMapPointSaga,
    managerment.getMapPointCitizenSaga,
    managerment.AnswerSaga,
    ReadTextSaga,
    organisation.getAppChildSaga,
    shell.clearCacheSaga,
    feed.CopyEntrySaga,
    feed.CollectionSaga,
    PlaceSaga,
    SaveUnsentSaga,
  ];
  yield all(sagas.map((saga) => call(startDetached, saga)));
}
