import { createActionNoAppID, createApiFamily, createFetchTypes } from '../../base/actions';
import type { Id } from '../../base/types';

export const SETTING = {
  UPDATE_NAME: 'SETTING_UPDATE_NAME',
  UPDATE_TEMPERATURE: 'SETTING_UPDATE_TEMPERATURE',
  UPDATE_PRIVACY_WARNING: 'SETTING_UPDATE_PRIVACY_WARNING',
  UPDATE_PRIVACY_POST: 'SETTING_UPDATE_PRIVACY_POST',
  UPDATE_PRIVACY_FRIEND: 'SETTING_UPDATE_PRIVACY_FRIEND',
  UPDATE_PRIVACY_SEARCH_EMAIL: 'SETTING_UPDATE_PRIVACY_SEARCH_EMAIL',
  UPDATE_PRIVACY_SEARCH_PHONE: 'SETTING_UPDATE_PRIVACY_SEARCH_PHONE',
  ADD_TIMELINE_TAG: 'SETTING_ADD_TIMELINE_TAG',
  UPDATE_PATCH_TIMELINE_TAG: 'SETTING_UPDATE_PATCH_TIMELINE_TAG',
  UPDATE_PEOPLE_POST: 'SETTING_UPDATE_PEOPLE_POST',
  UPDATE_PEOPLE_SEE: 'SETTING_UPDATE_PEOPLE_SEE',
  UPDATE_PEOPLE_TAG: 'SETTING_UPDATE_PEOPLE_Tag',
  UPDATE_LANGUAGE_MDQ: 'SETTING_UPDATE_LANGUAGE_MDQ',
  UPDATE_LANGUAGE_TRANSLATE: 'SETTING_UPDATE_LANGUAGE_TRANSLATE',
  UPDATE_LANGUAGE_UNDERSTAND: 'SETTING_UPDATE_LANGUAGE_UNDERSTAND',
  UPDATE_NOTIFY_MDQ: 'SETTING_UPDATE_NOTIFY_MDQ',
  UPDATE_NOTIFY_EMAIL: 'SETTING_UPDATE_NOTIFY_EMAIL',
  UPDATE_NOTIFY_MESSAGE: 'SETTING_UPDATE_NOTIFY_MESSAGE',
  UPDATE_NOTIFY_DESKTOP: 'SETTING_UPDATE_NOTIFY_DESKTOP',
  UPDATE_VIDEO_AUTO_PLAY: 'SETTING_UPDATE_VIDEO_AUTO_PLAY',
  UPDATE_VIDEO_QUALITY: 'SETTING_UPDATE_VIDEO_QUALITY',
  UPDATE_SAFETY_WHERELOGIN: 'SETTING_UPDATE_SAFETY_WHERELOGIN',
  UPDATE_SAFETY_EXTENDS: 'SETTING_UPDATE_SAFETY_EXTENDS',
  // For other clients; nothing here listens.
  UPDATE_SAFETY_PASSWORD: 'SETTING_UPDATE_SAFETY_PASSWORD',
};

const choose = (type: string) => (option: string) => createActionNoAppID(type, { option });
const switchTo = (type: string) => (switched: boolean) => createActionNoAppID(type, { switched });

export const setting = {
  updateName: (name: string) => createActionNoAppID(SETTING.UPDATE_NAME, { name }),
  updateTemperature: (temperature: string) => createActionNoAppID(SETTING.UPDATE_TEMPERATURE, { temperature }),
  updateWarning: (notify: string, email: string) => createActionNoAppID(SETTING.UPDATE_PRIVACY_WARNING, { notify, email }),
  updatePost: choose(SETTING.UPDATE_PRIVACY_POST),
  updateFriend: choose(SETTING.UPDATE_PRIVACY_FRIEND),
  updateSearchEmail: choose(SETTING.UPDATE_PRIVACY_SEARCH_EMAIL),
  updateSearchPhone: choose(SETTING.UPDATE_PRIVACY_SEARCH_PHONE),
  addTimelineTag: (timelineTag: unknown) => createActionNoAppID(SETTING.ADD_TIMELINE_TAG, { timelineTag }),
  /** Takes over the first member of `data`. */
  updatePatchTimelineTag: (data: object, type: string) => ({
    ...createActionNoAppID(SETTING.UPDATE_PATCH_TIMELINE_TAG),
    original: { data, type },
  }),
  updatePeoplePost: choose(SETTING.UPDATE_PEOPLE_POST),
  updatePeopleSee: choose(SETTING.UPDATE_PEOPLE_SEE),
  updatePeopleTag: switchTo(SETTING.UPDATE_PEOPLE_TAG),
  updateLanguageMdq: choose(SETTING.UPDATE_LANGUAGE_MDQ),
  updateLanguageTranslate: choose(SETTING.UPDATE_LANGUAGE_TRANSLATE),
  updateLanguageUnderstand: (language: string[]) => createActionNoAppID(SETTING.UPDATE_LANGUAGE_UNDERSTAND, { language }),
  updateNotifyMdq: (soundNotify: boolean, soundMessage: boolean, activity: boolean, app: boolean, liveStream: boolean) =>
    createActionNoAppID(SETTING.UPDATE_NOTIFY_MDQ, { soundNotify, soundMessage, activity, app, liveStream }),
  updateNotifyEmail: (contentNotify: string, liveStream: string) =>
    createActionNoAppID(SETTING.UPDATE_NOTIFY_EMAIL, { contentNotify, liveStream }),
  updateNotifyMessage: (switched: string, content: unknown[]) =>
    createActionNoAppID(SETTING.UPDATE_NOTIFY_MESSAGE, { switched, content }),
  updateNotifyDesktop: (action: boolean) => createActionNoAppID(SETTING.UPDATE_NOTIFY_DESKTOP, { action }),
  updateVideoAutoPlay: switchTo(SETTING.UPDATE_VIDEO_AUTO_PLAY),
  updateVideoQuality: choose(SETTING.UPDATE_VIDEO_QUALITY),
  logOut: (id: number) => createActionNoAppID(SETTING.UPDATE_SAFETY_WHERELOGIN, { id }),
  updateSafetyExtends: (status: boolean, phone: unknown[], invalidLogin: unknown[], codeRender: boolean) =>
    createActionNoAppID(SETTING.UPDATE_SAFETY_EXTENDS, { status, phone, invalidLogin, codeRender }),
  // For other clients; nothing here listens.
  updatePassword: (password: string) => createActionNoAppID(SETTING.UPDATE_SAFETY_PASSWORD, { password }),
};

export const SETTING_UI = {
  GET_TIMELINE_TAG_TEMPLATE: 'SETTING_GET_TIMELINE_TAG_TEMPLATE_UI',
  GET_TIMELINE_TAG: 'SETTING_GET_TIMELINE_TAG_UI',
  UPDATE_TIMELINE_TAG: 'SETTING_UPDATE_TIMELINE_TAG_UI',
};

export interface TimelineTagChange {
  data: object;
  type: string;
  userId: Id;
  appId: number;
}

/** What a personal page lets others do. */
export const settingUi = {
  getTimelineTagTemplate: (appId: number) => createActionNoAppID(SETTING_UI.GET_TIMELINE_TAG_TEMPLATE, { appId }, null),
  getTimelineTag: (userId: Id, appId: number) => createActionNoAppID(SETTING_UI.GET_TIMELINE_TAG, { userId, appId }, null),
  updateTimelineTag: (data: object, type: string, userId: Id, appId: number) =>
    createActionNoAppID<TimelineTagChange>(SETTING_UI.UPDATE_TIMELINE_TAG, { data, type, userId, appId }, null),
};

export const SETTING_API = {
  GET_TIMELINE_TAG_TEMPLATE: createFetchTypes('SETTING_GET_TIMELINE_TAG_TEMPLATE_API'),
  GET_TIMELINE_TAG: createFetchTypes('SETTING_GET_TIMELINE_TAG_API'),
  UPDATE_TIMELINE_TAG: createFetchTypes('SETTING_UPDATE_TIMELINE_TAG_API'),
};

export const settingApi = {
  getTimelineTagTemplate: createApiFamily(SETTING_API.GET_TIMELINE_TAG_TEMPLATE),
  getTimelineTag: createApiFamily(SETTING_API.GET_TIMELINE_TAG),
  updateTimelineTag: createApiFamily(SETTING_API.UPDATE_TIMELINE_TAG),
};
