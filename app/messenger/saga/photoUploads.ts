import type { OrderedMap } from 'immutable';
import { buffers, channel, type SagaIterator } from 'redux-saga';
import { call, fork, put, select, take } from 'redux-saga/effects';
import { edgeActions } from '../../base/edgeActions';
import { logFailure } from '../../base/logFailure';
import { objectActions, UPDATE_BRANCH_TYPE, UPDATE_OBJECT_TYPE } from '../../base/objectState';
import { convert } from '../../base/persistent';
import { stateKeys } from '../../base/stateKeys';
import type { Id } from '../../base/types';
import type { AttachmentRecord } from '../../files/actions';
import { uploadHeld } from '../../files/saga';
import { message as messageActions } from '../actions/entities';
import { messageUI } from '../actions/messageUI';
import { messagePayload } from '../actions/payloads';
import { messagesSelector, threadMessageIdsSelector } from '../selectors/messages';
import type { Attachment, AttachmentMap, Message } from '../types';
import { buildMessageRecord } from './buildMessage';
import { doSendMessage } from './postMessage';

interface Waiting {
  threadId: Id;
  id: Id;
  isLarge: boolean;
}

/** In bytes. */
const LARGE = 5_000_000;
const isLarge = (message: Message) =>
  message.get('data').get('attachment')?.some((file) => (file.get('data').get('size') ?? 0) > LARGE) ?? false;

const waiting = channel<Waiting>(buffers.expanding());

/** Shows a message whose files are still on the phone; it is sent once the file service has them. */
export function* uploadInTurn(threadId: Id, message: Message): SagaIterator {
  const local = message.set('hasLocalFiles', true);
  yield call(show, threadId, local);
  yield put(waiting, { threadId, id: local.get('data').get('id'), isLarge: isLarge(local) });
}

function* show(threadId: Id, message: Message): SagaIterator {
  const { threadMessageIds, messages } = messagePayload(threadId, message.get('data').get('id'), message);
  yield put(messageUI.addMessage(threadId, threadMessageIds, messages, true));
}

/** One message's files at a time: uploads side by side would all be late. Only a large one, such as a video, holds up nobody. */
export function* watchPhotoUploads(): SagaIterator {
  for (;;) {
    const next: Waiting = yield take(waiting);
    if (next.isLarge) yield fork(uploadOrFail, next);
    else yield call(uploadOrFail, next);
  }
}

function* uploadOrFail(next: Waiting): SagaIterator {
  try {
    yield call(uploadAndSend, next);
  } catch (error) {
    logFailure('file upload', error);
    yield put(messageActions.updateMode(next.id, false));
  }
}

function* uploadAndSend({ threadId, id }: Waiting): SagaIterator {
  const message: Message | undefined = yield select(messagesSelector.get, id);
  const files = message?.get('data').get('attachment');
  if (!message || !files) return;
  const stored: AttachmentMap = yield call(upload, id, files);
  // Whoever deletes a message meanwhile doesn't want it sent.
  if (!threadMessageIdsSelector.getItemIds(yield select(), threadId).includes(id)) return;
  if (stored.isEmpty()) {
    yield put(messageActions.updateMode(id, false));
    return;
  }
  const uploadedIds = stored.valueSeq().map((file) => file.get('data').get('offlineId')).toSet();
  const failed = files.filterNot((_, fileId) => uploadedIds.has(fileId));
  // What could not be uploaded stays behind as a failed message of its own.
  if (!failed.isEmpty()) {
    const rest: Message = yield call(buildMessageRecord, '', failed);
    yield call(show, threadId, rest.set('hasLocalFiles', true).set('fetchStatus', false));
  }
  const uploaded = message.delete('hasLocalFiles').update('data', (data) => data.set('attachment', stored));
  const { UPDATE_AT_ID_KEY } = UPDATE_BRANCH_TYPE;
  yield put(objectActions.update(id, uploaded, stateKeys.messages, [], UPDATE_AT_ID_KEY, UPDATE_OBJECT_TYPE.OVERWRITE));
  yield put(edgeActions.remove(threadId, id, stateKeys.threadMessageIds));
  yield call(doSendMessage, threadId, uploaded);
}

/** Answers what the file service has stored, in the order of the files. */
function* upload(messageId: Id, files: AttachmentMap): SagaIterator<AttachmentMap> {
  const stored = (yield call(uploadHeld, messageId, files, false)) as OrderedMap<Id, AttachmentRecord>;
  return stored.mapEntries(([, file]) => [file.data.id, convert(file) as Attachment]);
}
