import { List, Map, type Collection } from 'immutable';
import { convert, mergeDeepOverwriteLists } from '../../base/persistent';
import { createReducer, type Handler } from '../../base/reducer';
import type { PersistentMap } from '../../base/types';
import { SETTING } from '../actions/pageSettings';

/** Nothing is known of the user's choices before the first change. */
const settings = convert({
  common: { name: '', temperature: '' },
  safety: {
    warning: { notify: '', email: '' },
    locationLogin: [],
    authentication: { status: false, phone: [], codeConfirm: [], invalidLogin: [], codeRender: false },
  },
  privacy: { whoSee: { posts: '', listFriend: '' }, search: { byEmail: '', byPhone: '' } },
  language: { mdq: '', translate: '', understanding: [] },
  notify: {
    mdq: { sound: { notify: false, message: false }, whatNotify: { activity: false, app: false, liveStream: false } },
    desktop: { action: false },
    email: { contentNotify: '', liveStream: '' },
    message: { switched: '', content: [] },
  },
  video: { autoPlay: false, quality: '' },
}) as PersistentMap;

/** Writes members of the payload to their places in the tree. */
const write =
  (places: Record<string, string[]>): Handler<PersistentMap> =>
  (tree, { payload }) =>
    Object.entries(places).reduce((next, [member, path]) => next.setIn(path, convert(payload[member])), tree);

const ofTree: Record<string, Handler<PersistentMap>> = {
  [SETTING.UPDATE_NAME]: write({ name: ['common', 'name'] }),
  [SETTING.UPDATE_TEMPERATURE]: write({ temperature: ['common', 'temperature'] }),
  [SETTING.UPDATE_PRIVACY_WARNING]: write({ notify: ['safety', 'warning', 'notify'], email: ['safety', 'warning', 'email'] }),
  [SETTING.UPDATE_PRIVACY_POST]: write({ option: ['privacy', 'whoSee', 'posts'] }),
  [SETTING.UPDATE_PRIVACY_FRIEND]: write({ option: ['privacy', 'whoSee', 'listFriend'] }),
  [SETTING.UPDATE_PRIVACY_SEARCH_EMAIL]: write({ option: ['privacy', 'search', 'byEmail'] }),
  [SETTING.UPDATE_PRIVACY_SEARCH_PHONE]: write({ option: ['privacy', 'search', 'byPhone'] }),
  [SETTING.UPDATE_PEOPLE_POST]: write({ option: ['timeLine', 'whoPost'] }),
  [SETTING.UPDATE_PEOPLE_SEE]: write({ option: ['timeLine', 'whoSeeTag'] }),
  [SETTING.UPDATE_PEOPLE_TAG]: write({ switched: ['timeLine', 'tag'] }),
  [SETTING.UPDATE_LANGUAGE_MDQ]: write({ option: ['language', 'mdq'] }),
  [SETTING.UPDATE_LANGUAGE_TRANSLATE]: write({ option: ['language', 'translate'] }),
  [SETTING.UPDATE_LANGUAGE_UNDERSTAND]: write({ language: ['language', 'understanding'] }),
  [SETTING.UPDATE_NOTIFY_MDQ]: write({
    soundNotify: ['notify', 'mdq', 'sound', 'notify'],
    soundMessage: ['notify', 'mdq', 'sound', 'message'],
    activity: ['notify', 'mdq', 'whatNotify', 'activity'],
    app: ['notify', 'mdq', 'whatNotify', 'app'],
    liveStream: ['notify', 'mdq', 'whatNotify', 'liveStream'],
  }),
  [SETTING.UPDATE_NOTIFY_EMAIL]: write({
    contentNotify: ['notify', 'email', 'contentNotify'],
    liveStream: ['notify', 'email', 'liveStream'],
  }),
  [SETTING.UPDATE_NOTIFY_MESSAGE]: write({ switched: ['notify', 'message', 'switched'], content: ['notify', 'message', 'content'] }),
  [SETTING.UPDATE_NOTIFY_DESKTOP]: write({ action: ['notify', 'desktop', 'action'] }),
  [SETTING.UPDATE_VIDEO_AUTO_PLAY]: write({ switched: ['video', 'autoPlay'] }),
  [SETTING.UPDATE_VIDEO_QUALITY]: write({ option: ['video', 'quality'] }),
  [SETTING.UPDATE_SAFETY_EXTENDS]: write(
    Object.fromEntries(['status', 'phone', 'invalidLogin', 'codeRender'].map((member) => [member, ['safety', 'authentication', member]])),
  ),
  [SETTING.UPDATE_SAFETY_WHERELOGIN]: (tree, { payload }) =>
    tree.updateIn(['safety', 'locationLogin'], List(), (places) =>
      (places as Collection<number, PersistentMap>).filterNot((place) => place.get('id') === payload.id),
    ),
  [SETTING.ADD_TIMELINE_TAG]: (tree, { payload }) =>
    mergeDeepOverwriteLists(tree, convert(payload.timelineTag ?? {})) as PersistentMap,
  [SETTING.UPDATE_PATCH_TIMELINE_TAG]: (tree, { original }) => {
    const [first] = Object.entries((original as unknown as { data: object }).data);
    return first ? tree.set(first[0], convert(first[1])) : tree;
  },
};

export const settingProfileReducer = createReducer<PersistentMap>(
  Map<string, unknown>({ settings }),
  Object.fromEntries(
    Object.entries(ofTree).map(([type, handler]): [string, Handler<PersistentMap>] => [
      type,
      (state, action) => state.update('settings', (tree) => handler(tree as PersistentMap, action)),
    ]),
  ),
);
