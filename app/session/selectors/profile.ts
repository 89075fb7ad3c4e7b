import { convert } from '../../base/persistent';
import type { Id, Persistent, PersistentMap, RootState } from '../../base/types';
import { profileDefaults } from '../profileDefaults';

type Settings = typeof profileDefaults;
type Device = 'desktop' | 'mobile';
type OfDevice = { [Key in keyof Settings]: Settings[Key] extends Record<Device, unknown> ? Key : never }[keyof Settings];

const defaults = convert(profileDefaults) as PersistentMap;

export const getConfigProfile = (state: RootState) => state.get('configProfile') as PersistentMap;

const getSetting =
  <Key extends keyof Settings>(setting: Key) =>
  (state: RootState) =>
    (getConfigProfile(state)?.get(setting) ?? defaults.get(setting)) as Persistent<Settings[Key]>;
/** Of a user's computers or of their phones. */
const getSettingOf =
  <Key extends OfDevice>(setting: Key) =>
  (state: RootState, device: Device) =>
    (getSetting(setting)(state) as unknown as PersistentMap).get(device) as Persistent<Settings[Key][Device]> | undefined;

/** Of the user's other clients: this one speaks its own. */
export const getLanguage = getSetting('mdq_language');
export const getLocationBar = getSetting('mdq_locationBar');
export const getSearchInSlideBar = getSetting('mdq_messenger_positionSearch');
export const getTimeTurnOnNotify = getSetting('mdq_notify_timeTurnOn');
export const getDisplayNotifyContent = getSetting('mdq_showNotifyContent');
export const getAllowSoundBuzzMessage = getSetting('mdq_messenger_soundBuzz');
export const getAllowAlertBuzzMessage = getSetting('mdq_messenger_alertBuzz');
export const getAllowFocusBuzzMessage = getSetting('mdq_messenger_focusWinWhenBuzz');
export const getAllowSoundReceiveMessage = getSetting('mdq_messenger_soundReceiveMsg');
export const getMinimizeWhenClick = getSetting('mdq_dock_minClickHeader');
export const getMinimizeWhenReceiveMessage = getSetting('mdq_messenger_dockMinReceiveMessage');
export const getSeenWhenClose = getSetting('mdq_messenger_seenWhenClose');
export const getStatusKeySearchUser = getSetting('mdq_messenger_keystrokeSearch');
export const getThreadTagPosition = getSetting('mdq_messenger_positionThreadTag');
export const getShowMoreThreadTagList = getSetting('mdq_messenger_showMoreThreadTagList');
export const getHideLastMessage = getSetting('mdq_messenger_hideLastMessage');
export const getPinThreadLimit = getSetting('mdq_messenger_pinThreadLimit');
export const getResizeImage = getSetting('mdq_resizeImage');
/** How the sender is named before a copied text. */
export const getContentCopyMessage = getSetting('mdq_messenger_infoUserCopy');
export const getStatusAutoSendFile = getSetting('mdq_messenger_autoSendPhoto');
export const getVisibleThreadInfo = getSetting('mdq_messenger_visibleThreadInfo');
export const getAutoOff = getSetting('mdq_notify_autoOff');
export const getMobileNotifyTime = getSetting('mdq_timeNotifyToMobile');
export const getSendMailTime = getSetting('mdq_mail_timeSend');
export const getReplyNotifyOffInThread = getSettingOf('mdq_messenger_replyNotifyOffInThread');
export const getReplyNotifyOnInThread = getSettingOf('mdq_messenger_replyNotifyOnInThread');
export const getReplyNotify = getSettingOf('mdq_messenger_replyNotify');
/** Where a conversation has a way of its own. */
export const getNotifyTypeInThread = (state: RootState, device: Device, threadId: Id) =>
  getConfigProfile(state)?.getIn(['mdq_messenger_notifyTypeInThread', device, threadId]) as string | undefined;
export const getNotifyType = getSettingOf('mdq_messenger_notifyType');
export const getNotifyViewType = getSetting('mdq_group_notifyViewType');
export const getAutoPlayVideo = getSetting('mdq_autoPlayVideo');
export const getCreateThreadNotTmp = getSetting('mdq_messenger_createGroupNotTmp');
export const getPositionNotify = getSetting('mdq_group_positionNotify');
/** How senders are named in a conversation. */
export const getUserNameConfig = getSetting('mdq_userName_config');
