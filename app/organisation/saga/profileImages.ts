import type { SagaIterator } from 'redux-saga';
import { call, delay, put, select } from 'redux-saga/effects';
import { EDGE_API } from '../../base/actions';
import { watchEach } from '../../base/keepAlive';
import { toPersistent } from '../../base/persistent';
import { resultOf } from '../../base/resultOf';
import { stateKeys } from '../../base/stateKeys';
import type { Id, PersistentMap, ResultAction, RootState, StoreAction } from '../../base/types';
import { attachments } from '../../files/actions';
import { uploadAll, type Uploaded } from '../../files/saga';
import { globalUiActions } from '../../session/actions';
import { getFile, getResizeImage } from '../../session/selectors';
import { user, userUi } from '../actions';

type ImageChange = StoreAction<{ userId: Id; data: { attachments: Record<Id, unknown> } }>;

const changeImage = (post: typeof userUi.updateAvatar) =>
  function* changeProfileImage({ payload: { userId, data } }: ImageChange): SagaIterator {
    const state: RootState = yield select();
    const files = Object.keys(data.attachments).flatMap((id) => getFile(state, userId, id) ?? []);
    const { stored } = (yield call(uploadAll, userId, files, getResizeImage(state))) as Uploaded;
    const itemIds = Object.keys(stored);
    if (itemIds.length === 0) return;
    const records = itemIds.map((id) => {
      const record = stored[id]!;
      const { width, height } = record.data;
      return [id, { ...record, data: { ...record.data, info: { width, height } } }];
    });
    yield delay(500);
    yield put(globalUiActions.deleteAttachmentLocal(userId));
    yield put(
      post(
        userId,
        toPersistent({ [stateKeys.HasAttachment]: { [userId]: { itemIds } }, [stateKeys.Attachment]: Object.fromEntries(records) }),
      ),
    );
  };

export const watchChangeAvatar = watchEach('USER_CHANGE_AVATAR', changeImage((...args) => userUi.updateAvatar(...args)));
export const watchChangeCover = watchEach('UPDATE_COVER', changeImage((...args) => userUi.updateCover(...args)));

type Posted = Record<string, PersistentMap | undefined>;

/** Shows a new avatar once the server has taken it. */
export const watchAvatarAccepted = watchEach(
  resultOf(EDGE_API.POST_LIST.SUCCESS, 'userUi.updateAvatar'),
  function* showAvatar({ original: { payload, condition } }: ResultAction<unknown, Posted>) {
    const [file] = payload[stateKeys.Attachment]?.values() ?? [];
    const avatar = (file as PersistentMap | undefined)?.getIn(['data', 'url']) as string | undefined;
    if (!avatar) return;
    yield put(attachments.update(payload[stateKeys.HasAttachment]));
    yield put(user.updateAvatar(condition.parentId!, avatar));
  },
);
