import { call, put } from 'redux-saga/effects';
import { fetchEntity } from '../../base/fetchEntity';
import { startWatchers, watchEach } from '../../base/keepAlive';
import { read } from '../../base/read';
import type { StoreAction } from '../../base/types';
import { getMeId } from '../../session/selectors';
import { SETTING_API, SETTING_UI, setting, settingApi, settingUi, type TimelineTagChange } from '../actions';
import { pageSettingsOf } from '../api/pageSettings';

type Intent<Name extends keyof typeof settingUi> = ReturnType<(typeof settingUi)[Name]>;

const timelineTags = pageSettingsOf('config_mypage');

const watchTemplate = watchEach(
  SETTING_UI.GET_TIMELINE_TAG_TEMPLATE,
  function* loadTemplate({ payload }: Intent<'getTimelineTagTemplate'>) {
    const meId = yield* read(getMeId);
    yield call(fetchEntity, settingApi.getTimelineTagTemplate, timelineTags.getTemplate, payload, payload.appId, meId);
  },
);

const watchTags = watchEach(SETTING_UI.GET_TIMELINE_TAG, function* loadTags({ payload }: Intent<'getTimelineTag'>) {
  yield call(fetchEntity, settingApi.getTimelineTag, timelineTags.get, payload, payload.userId, payload.appId);
});

const watchChange = watchEach(SETTING_UI.UPDATE_TIMELINE_TAG, function* saveTags({ payload }: Intent<'updateTimelineTag'>) {
  const { data, userId, appId } = payload;
  yield call(fetchEntity, settingApi.updateTimelineTag, timelineTags.put, payload, data, userId, appId);
});

type Loaded = StoreAction<{ Template?: unknown; config?: unknown }>;

const watchLoaded = watchEach(
  [SETTING_API.GET_TIMELINE_TAG_TEMPLATE.SUCCESS, SETTING_API.GET_TIMELINE_TAG.SUCCESS],
  function* takeTags({ payload: { Template, config } }: Loaded) {
    yield put(setting.addTimelineTag(Template ?? config));
  },
);

/** Holds what was sent, whatever the server answered. */
const watchChanged = watchEach(SETTING_API.UPDATE_TIMELINE_TAG.SUCCESS, function* takeChange({ original }: StoreAction) {
  const { data, type } = original as unknown as TimelineTagChange;
  yield put(setting.updatePatchTimelineTag(data, type));
});

export const SettingSaga = startWatchers(watchTemplate, watchTags, watchChange, watchLoaded, watchChanged);
