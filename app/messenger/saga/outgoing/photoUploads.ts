import { buffers, channel, type Channel, type SagaIterator, type Task } from 'redux-saga';
import { call, delay, fork, join, put, race, take } from 'redux-saga/effects';
import { edgeActions } from '../../../base/edgeActions';
import { logFailure } from '../../../base/logFailure';
import { objectActions, UPDATE_BRANCH_TYPE, UPDATE_OBJECT_TYPE } from '../../../base/objectState';
import { convert } from '../../../base/persistent';
import { read } from '../../../base/read';
import { stateKeys } from '../../../base/stateKeys';
import type { Id } from '../../../base/types';
import { isDeleted } from '../../../base/unconfirmed';
import { holdFiles, releaseFiles, uploadHeld } from '../../../files/saga';
import { message as messageActions } from '../../actions/entities';
import { messageUI } from '../../actions/messageUI';
import { messagePayload } from '../../actions/payloads';
import { messagesSelector } from '../../selectors/messages';
import { STANDSTILL } from '../../tries';
import type { Attachment, AttachmentMap, Message } from '../../types';
import { buildMessageRecord, NO_FILES } from './buildMessage';
import { doSendMessage } from './postMessage';

interface Waiting {
  threadId: Id;
  id: Id;
  files: AttachmentMap;
}

/** In bytes. */
const LARGE = 5_000_000;
const isLarge = (file: Attachment) => (file.get('data').get('size') ?? 0) > LARGE;

const waiting = channel<Waiting>(buffers.expanding());
/** Whoever takes what it holds may upload. */
const turn = channel<true>(buffers.expanding());
turn.put(true);

/** Shows a message whose files are still on the phone; it is sent once the file service has them. */
export function* uploadInTurn(threadId: Id, message: Message): SagaIterator {
  yield call(show, threadId, message);
  const { id, attachment: files = NO_FILES } = message.get('data').toObject();
  yield put(waiting, { threadId, id, files });
}

function* show(threadId: Id, message: Message): SagaIterator {
  const { threadMessageIds, messages } = messagePayload(threadId, message.get('data').get('id'), message);
  yield put(messageUI.addMessage(threadId, threadMessageIds, messages, true));
}

/** One message's files at a time: uploads side by side would all be late. Only a large one, such as a video, holds up nobody. */
export function* watchPhotoUploads(): SagaIterator {
  /** By conversation. */
  const latest = new Map<Id, Task>();
  for (;;) {
    const next: Waiting = yield take(waiting);
    const holdsUp = !next.files.some(isLarge);
    const upload: Task = yield fork(holdAndUpload, next, holdsUp, latest.get(next.threadId));
    if (holdsUp) latest.set(next.threadId, upload);
  }
}

/** However long its turn takes to come, the files are safe. */
function* holdAndUpload(next: Waiting, holdsUp: boolean, before?: Task): SagaIterator {
  yield call(holdFiles, next.files.map((file) => file.get('data').get('url')));
  if (holdsUp) yield call(uploadAfter, before, next);
  else yield call(uploadOrFail, next);
}

/** An upload that stands still holds up its own conversation alone. */
function* uploadAfter(before: Task | undefined, next: Waiting): SagaIterator {
  if (before) yield join(before);
  yield take(turn);
  const moves = channel<true>(buffers.sliding(1));
  const upload: Task = yield fork(uploadOrFail, next, () => moves.put(true));
  yield race([join(upload), call(untilStill, moves)]);
  yield put(turn, true);
}

function* untilStill(moves: Channel<true>): SagaIterator {
  for (let hasMoved: true | undefined = true; hasMoved; ) [hasMoved] = yield race([take(moves), delay(STANDSTILL)]);
}

function* uploadOrFail(next: Waiting, onProgress?: () => void): SagaIterator {
  try {
    yield call(uploadAndSend, next, onProgress);
  } catch (error) {
    logFailure('file upload', error);
    yield put(messageActions.updateMode(next.id, false));
  }
}

function* uploadAndSend({ threadId, id }: Waiting, onProgress?: () => void): SagaIterator {
  const message = yield* read(messagesSelector.get, id);
  const files = message?.get('data').get('attachment');
  if (!message || !files) return;
  const stored = yield* upload(id, files, onProgress);
  // Whoever deletes a message meanwhile doesn't want it sent.
  if (yield* read(isDeleted, id)) return;
  if (stored.isEmpty()) {
    yield put(messageActions.updateMode(id, false));
    return;
  }
  const uploadedIds = stored.valueSeq().map((file) => file.get('data').get('offlineId')).toSet();
  const failed = files.filterNot((_, fileId) => uploadedIds.has(fileId));
  // What could not be uploaded stays behind as a failed message of its own.
  if (!failed.isEmpty()) {
    const rest = yield* buildMessageRecord('', failed);
    yield call(show, threadId, rest.set('fetchStatus', false));
  }
  const uploaded = message.update('data', (data) => data.set('attachment', stored));
  const { UPDATE_AT_ID_KEY } = UPDATE_BRANCH_TYPE;
  yield put(objectActions.update(id, uploaded, stateKeys.messages, [], UPDATE_AT_ID_KEY, UPDATE_OBJECT_TYPE.OVERWRITE));
  yield put(edgeActions.remove(threadId, id, stateKeys.threadMessageIds));
  yield call(doSendMessage, threadId, uploaded);
  yield call(releaseFiles, files.keySeq().filter((fileId) => uploadedIds.has(fileId)));
}

/** Answers what the file service has stored, in the order of the files. */
function* upload(messageId: Id, files: AttachmentMap, onProgress?: () => void): SagaIterator<AttachmentMap> {
  const stored = yield* uploadHeld(messageId, files, false, onProgress);
  return stored.mapEntries(([, file]) => [file.data.id, convert(file) as Attachment]);
}
