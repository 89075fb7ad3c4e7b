import { createActionNoAppID } from '../../base/actions';
import type { ActionCondition, Id } from '../../base/types';
import type { AnnouncementContent } from '../types';

interface Callbacks {
  callbackOnSuccess?: ActionCondition['fetchIsSuccess'];
  callbackOnFailure?: ActionCondition['fetchIsError'];
}

export interface PostAnnouncement extends Callbacks {
  groupId: Id;
  content: AnnouncementContent;
}
export interface UpdateAnnouncement extends Callbacks {
  entryId: Id;
  parentId: Id;
  content: AnnouncementContent;
}
export interface PostToFeeds extends Callbacks {
  parentIds: Iterable<Id>;
  content: AnnouncementContent;
}

export const ADD_ANNC = { POST: 'POST_ANNC', UPDATE: 'UPDATE_ANNC', RESEND: 'RESEND_ANNC', REMIND: 'REMIND_OF_UNSENT_ANNC' };

type OnSuccess = Callbacks['callbackOnSuccess'];
type OnFailure = Callbacks['callbackOnFailure'];

export const anncAction = {
  postAnnc: (groupId: Id, content: AnnouncementContent, callbackOnSuccess?: OnSuccess, callbackOnFailure?: OnFailure) =>
    createActionNoAppID<PostAnnouncement>(ADD_ANNC.POST, { groupId, content, callbackOnSuccess, callbackOnFailure }),
  updateAnnc: (
    entryId: Id,
    parentId: Id,
    content: AnnouncementContent,
    callbackOnSuccess?: OnSuccess,
    callbackOnFailure?: OnFailure,
  ) =>
    createActionNoAppID<UpdateAnnouncement>(ADD_ANNC.UPDATE, {
      entryId,
      parentId,
      content,
      callbackOnSuccess,
      callbackOnFailure,
    }),
  /** Sends an entry again whose post or edit has failed, with its files. */
  resendAnnc: (parentId: Id, entryId: Id) => createActionNoAppID(ADD_ANNC.RESEND, { parentId, entryId }),
  /** Tells whoever is about to leave them behind of those that aren't sent. */
  remindOfUnsent: () => createActionNoAppID(ADD_ANNC.REMIND),
};

export const ADD_FEED = { ADD_FEED: 'ADD_FEED' };

/** Posts one entry to several groups. */
export const addFeed = (
  parentIds: Iterable<Id>,
  content: AnnouncementContent,
  callbackOnSuccess?: OnSuccess,
  callbackOnFailure?: OnFailure,
) => createActionNoAppID<PostToFeeds>(ADD_FEED.ADD_FEED, { parentIds, content, callbackOnSuccess, callbackOnFailure });
