import type { SagaIterator } from 'redux-saga';
import { call, put } from 'redux-saga/effects';
import { OBJECT_API } from '../../base/actions';
import { tell } from '../../base/fetchEntity';
import { startWatchers, watchEach } from '../../base/keepAlive';
import { resultOf } from '../../base/resultOf';
import type { DecodedAnswer, ResultAction, StoreAction } from '../../base/types';
import { copyText } from '../../platform/clipboard';
import { showToast } from '../../platform/toast';
import { COPY_ENTRY, ENTRY_ACTION, entryUiAction, type CopyEntry } from '../actions';

/** Copies the text and closes what it was asked from. */
function* copy(text: unknown, onCancel: CopyEntry['onCancel']): SagaIterator {
  if (text) yield call(copyText, String(text));
  yield call(showToast, text ? 'Đã sao chép' : 'Đã có lỗi xảy ra');
  yield call(tell, onCancel);
}

const watchCopy = watchEach(COPY_ENTRY, function* copyEntry({ payload }: StoreAction<CopyEntry>) {
  const { entry, entryId, hasDetail, onCancel } = payload;
  if (hasDetail) yield put(entryUiAction.getDetail(entryId, undefined, { isCopy: true, onCancel }));
  else yield call(copy, entry?.get('data').get('content'), onCancel);
});

const watchDetail = watchEach(
  resultOf(OBJECT_API.GET.SUCCESS, ENTRY_ACTION.GET_DETAIL, ({ condition }) => condition.isCopy === true),
  function* copyDetail({ payload, original }: ResultAction<DecodedAnswer>) {
    const { id, onCancel } = original.condition;
    yield call(copy, payload?.Entry?.getIn([id, 'data', 'detail']), onCancel);
  },
);

export const CopyEntrySaga = startWatchers(watchCopy, watchDetail);
