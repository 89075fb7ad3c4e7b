import { convert } from '../../base/persistent';
import { createReducer } from '../../base/reducer';
import type { PersistentMap } from '../../base/types';
import { CONFIG_PROFILE } from '../actions';

/** One document serves all clients of a user; those that this one doesn't read travel along. */
const defaults = {
  mdq_language: 'vi',
  mdq_locationBar: 'win',
  mdq_messenger_positionSearch: 'bottom',
  mdq_notify_timeTurnOn: 0,
  mdq_showNotifyContent: true,
  mdq_messenger_soundBuzz: true,
  mdq_messenger_alertBuzz: false,
  mdq_messenger_focusWinWhenBuzz: false,
  mdq_messenger_soundReceiveMsg: true,
  mdq_dock_minClickHeader: false,
  mdq_messenger_dockMinReceiveMessage: false,
  mdq_messenger_seenWhenClose: true,
  mdq_messenger_keystrokeSearch: true,
  mdq_messenger_positionThreadTag: 'top',
  mdq_messenger_showMoreThreadTagList: false,
  mdq_messenger_hideLastMessage: false,
  mdq_messenger_pinThreadLimit: true,
  mdq_resizeImage: true,
  mdq_messenger_infoUserCopy: 'fullName',
  showInAppBar: 'icon',
  mdq_messenger_autoSendPhoto: false,
  mdq_messenger_visibleThreadInfo: true,
  mdq_notify_autoOff: {},
  mdq_timeNotifyToMobile: { active: false, time: 30, option: 'minutes' },
  mdq_mail_timeSend: { active: false, time: 2, option: 'hour' },
  mdq_messenger_replyNotifyOffInThread: { desktop: [], mobile: [] },
  mdq_messenger_replyNotifyOnInThread: { desktop: [], mobile: [] },
  mdq_messenger_replyNotify: { desktop: true, mobile: true },
  mdq_messenger_notifyTypeInThread: { desktop: {}, mobile: {} },
  mdq_messenger_notifyType: { desktop: 'all', mobile: 'all' },
  mdq_messenger_keyword: '',
  mdq_group_notifyViewType: 'group',
  mdq_autoPlayVideo: true,
  mdq_messenger_createGroupNotTmp: false,
  mdq_group_positionNotify: 'right',
  mdq_userName_config: 'account',
};

export const configProfileReducer = createReducer(convert(defaults) as PersistentMap, {
  [CONFIG_PROFILE.UPDATE]: (state, { payload }) =>
    payload.configProfile ? state.merge(convert(payload.configProfile) as PersistentMap) : state,
});
