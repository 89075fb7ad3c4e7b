import type { SagaIterator } from 'redux-saga';
import { call, put } from 'redux-saga/effects';
import { edgeActions } from '../../../base/edgeActions';
import { logFailure } from '../../../base/logFailure';
import { objectActions, UPDATE_BRANCH_TYPE, UPDATE_OBJECT_TYPE } from '../../../base/objectState';
import { convert } from '../../../base/persistent';
import { read } from '../../../base/read';
import { stateKeys } from '../../../base/stateKeys';
import type { Id } from '../../../base/types';
import { isDeleted } from '../../../base/unconfirmed';
import { deleteFileCopies, makeFileCopies, uploadHeld } from '../../../files/saga';
import { takeTurn } from '../../../platform/turns';
import { message as messageActions } from '../../actions/entities';
import { messageUI } from '../../actions/messageUI';
import { messagePayload } from '../../actions/payloads';
import { messagesSelector } from '../../selectors/messages';
import type { Attachment, AttachmentMap, Message } from '../../types';
import { buildMessageRecord, NO_FILES } from './buildMessage';
import { doSendMessage } from './postMessage';
import { tellUnsent } from './sendResults';

/** In bytes. */
const LARGE = 5_000_000;
const isLarge = (file: Attachment) => (file.get('data').get('size') ?? 0) > LARGE;

/**
 * Shows a message whose files are still on the phone, and sends it once the file service has them. In each conversation one
 * goes after the other; only a large file, such as a video, holds up nobody.
 */
export function* uploadInTurn(threadId: Id, message: Message): SagaIterator {
  yield call(show, threadId, message);
  const id = message.get('data').get('id');
  const files = message.get('data').get('attachment') ?? NO_FILES;
  const turn = takeTurn(files.some(isLarge) ? id : `files ${threadId}`);
  try {
    // Copied before the message's turn comes: the phone may delete the files while it waits.
    yield call(makeFileCopies, files.map((file) => file.get('data').get('url')));
    yield call(() => turn.begins);
    yield call(uploadAndSend, threadId, id);
  } catch (error) {
    logFailure('file upload', error);
    yield put(messageActions.updateMode(id, false));
    yield call(tellUnsent, threadId, id);
  } finally {
    turn.end();
  }
}

function* show(threadId: Id, message: Message): SagaIterator {
  const { threadMessageIds, messages } = messagePayload(threadId, message.get('data').get('id'), message);
  yield put(messageUI.addMessage(threadId, threadMessageIds, messages, true));
}

function* uploadAndSend(threadId: Id, id: Id): SagaIterator {
  const message = yield* read(messagesSelector.get, id);
  const files = message?.get('data').get('attachment');
  if (!message || !files) return;
  const stored = yield* upload(id, files);
  // The user may have deleted the message meanwhile.
  if (yield* read(isDeleted, id)) return;
  if (stored.isEmpty()) {
    yield put(messageActions.updateMode(id, false));
    yield call(tellUnsent, threadId, id);
    return;
  }
  const uploadedIds = stored.valueSeq().map((file) => file.get('data').get('offlineId')).toSet();
  const failed = files.filterNot((_, fileId) => uploadedIds.has(fileId));
  // What could not be uploaded stays behind as a failed message of its own.
  if (!failed.isEmpty()) {
    const rest = yield* buildMessageRecord('', failed);
    yield call(show, threadId, rest.set('fetchStatus', false));
    yield call(tellUnsent, threadId, rest.get('data').get('id'));
  }
  const uploaded = message.update('data', (data) => data.set('attachment', stored));
  const { UPDATE_AT_ID_KEY } = UPDATE_BRANCH_TYPE;
  yield put(objectActions.update(id, uploaded, stateKeys.messages, [], UPDATE_AT_ID_KEY, UPDATE_OBJECT_TYPE.OVERWRITE));
  yield put(edgeActions.remove(threadId, id, stateKeys.threadMessageIds));
  yield call(doSendMessage, threadId, uploaded);
  yield call(deleteFileCopies, files.keySeq().filter((fileId) => uploadedIds.has(fileId)));
}

/** Answers what the file service has stored, in the order of the files. */
function* upload(messageId: Id, files: AttachmentMap): SagaIterator<AttachmentMap> {
  const stored = yield* uploadHeld(messageId, files, false);
  return stored.mapEntries(([, file]) => [file.data.id, convert(file) as Attachment]);
}
