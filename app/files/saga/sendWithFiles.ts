import { Map, OrderedMap, OrderedSet } from 'immutable';
import type { SagaIterator } from 'redux-saga';
import { call, put } from 'redux-saga/effects';
import { FETCH_SERVER_ONLY, MODIFY_STATE_ONLY } from '../../base/ActionConstants';
import { OBJECT_API, objectApi } from '../../base/actions';
import { isTemporaryId } from '../../base/edgeState';
import { tell } from '../../base/fetchEntity';
import { objectActions } from '../../base/objectState';
import { convert } from '../../base/persistent';
import { read } from '../../base/read';
import { stateKeys } from '../../base/stateKeys';
import type { Id, NormalisedPayload, Persistent, PersistentMap, RootState, StoreAction } from '../../base/types';
import { isDeleted } from '../../base/unconfirmed';
import { globalUiActions } from '../../session/actions';
import { getResizeImage } from '../../session/selectors';
import { attachment, type AttachmentRecord } from '../actions';
import { deleteFileCopies, makeFileCopies } from './fileCopies';
import { pauseAfterUpload } from './uploadAll';
import { uploadHeld } from './uploadHeld';

/** Posts or changes one record, whose payload lists its files in order. */
type Intent = StoreAction<NormalisedPayload>;
type FileRecord = Persistent<{ isLocal?: boolean; data: { id?: Id; url: string } }>;
type Files = Map<Id, FileRecord>;

const recordIdOf = ({ condition }: Intent) => (condition.offlineId ?? condition.id) as Id;

const filesOf = ({ payload }: Intent) => (payload[stateKeys.Attachment] ?? Map()) as Files;
const fileIdsOf = (intent: Intent) =>
  (intent.payload[stateKeys.HasAttachment] as PersistentMap | undefined)?.getIn([recordIdOf(intent), 'itemIds']) as
    | OrderedSet<Id>
    | undefined;

const localFilesOf = (intent: Intent) =>
  [...(fileIdsOf(intent) ?? [])].flatMap((id): [Id, FileRecord][] => {
    const file = filesOf(intent).get(id);
    return file?.get('isLocal') ? [[id, file]] : [];
  });

/** By record: the request whose files are on their way. */
let uploading = Map<Id, Intent>();

/**
 * The road of everything that is posted with files. Each record shows at once; its files are uploaded, and once the
 * last of them is stored it is sent with them, in the order in which they were chosen. Several records with the same
 * files share one upload.
 *
 * If a file can't be stored, the records end as if their requests had failed. They keep what was stored: sending them
 * again, from state, uploads only the rest, also in a later run. Records without files on the device are sent right away.
 * A change that a later one of the same record overtakes meanwhile is not sent: it would take that one back.
 */
export function* sendWithFiles(...sent: StoreAction[]): SagaIterator {
  const intents = sent as Intent[];
  const files = OrderedMap(intents.flatMap(localFilesOf));
  uploading = uploading.deleteAll(intents.map(recordIdOf));
  if (files.isEmpty()) {
    for (const intent of intents) yield put(intent);
    return;
  }
  uploading = uploading.merge(intents.map((intent) => [recordIdOf(intent), intent]));
  yield call(showWithFiles, ...intents);
  const stored = yield* upload(intents[0]!, files);
  const isComplete = stored.size === files.size;
  if (isComplete) yield call(pauseAfterUpload);
  if (intents.every((intent) => uploading.get(recordIdOf(intent)) !== intent)) return;
  uploading = uploading.deleteAll(intents.map(recordIdOf));
  for (const intent of intents) {
    const id = recordIdOf(intent);
    if (yield* read(isDeleted, id)) continue;
    const payload = withStored(intent, stored);
    const shown = (yield* read(shownFileIds, intent)).map((fileId) => storedIdOf(stored, fileId));
    yield put(attachment.addList(null, { [id]: { itemIds: shown } }, payload[stateKeys.Attachment]));
    yield put(globalUiActions.deleteAttachmentLocal(id));
    if (!isComplete) yield call(fail, intent);
    else if (isTemporaryId(id)) yield put({ ...intent, payload, condition: { ...intent.condition, modifyStateType: FETCH_SERVER_ONLY } });
    else yield put({ ...intent, payload });
  }
  yield put(objectActions.removeList(stored.keys(), stateKeys.Attachment));
  yield call(deleteFileCopies, stored.keys());
}

/** Shows records without sending them, and copies their files for when they are sent. */
export function* showWithFiles(...shown: StoreAction[]): SagaIterator {
  const intents = shown as Intent[];
  for (const intent of intents) {
    yield put({ ...intent, condition: { ...intent.condition, modifyStateType: MODIFY_STATE_ONLY } });
  }
  yield call(makeFileCopies, OrderedMap(intents.flatMap(localFilesOf)).map((file) => file.get('data').get('url')));
}

/** A new record may have been corrected while its files were on their way. Only this phone knows of that, so it stands. */
function shownFileIds(state: RootState, intent: Intent): OrderedSet<Id> {
  const id = recordIdOf(intent);
  const held = isTemporaryId(id) ? state.getIn([stateKeys.HasAttachment, id, 'itemIds']) : undefined;
  return (held as OrderedSet<Id> | undefined) ?? fileIdsOf(intent) ?? OrderedSet();
}

/** Answers what could be stored, by the ids that the files had on the device. */
function* upload(intent: Intent, files: Files): SagaIterator<Files> {
  const resizeImage = !intent.condition.fromMobile && (yield* read(getResizeImage));
  const stored = yield* uploadHeld(recordIdOf(intent), files, resizeImage);
  return stored.map(asAttachment);
}

function asAttachment({ data: { fileName, ...data }, ...record }: AttachmentRecord): FileRecord {
  const { width, height, mime } = data;
  const info = mime.includes('image') ? { info: { width, height } } : {};
  return convert({ ...record, data: { ...data, name: fileName, ...info } }) as FileRecord;
}

const storedIdOf = (stored: Files, id: Id) => stored.get(id)?.get('data').get('id') ?? id;

function withStored(intent: Intent, stored: Files): NormalisedPayload {
  const idOf = (id: Id) => storedIdOf(stored, id);
  const lists = intent.payload[stateKeys.HasAttachment] as PersistentMap;
  return {
    ...intent.payload,
    [stateKeys.HasAttachment]: lists.setIn([recordIdOf(intent), 'itemIds'], fileIdsOf(intent)?.map(idOf)),
    [stateKeys.Attachment]: filesOf(intent).mapEntries(([id, file]) => [idOf(id), stored.get(id) ?? file]),
  };
}

function* fail(intent: Intent): SagaIterator {
  const error = new Error('A file could not be uploaded');
  const { failure } = intent.type === OBJECT_API.PUT_UI ? objectApi.put : objectApi.post;
  yield put(failure(intent, error));
  yield call(tell, intent.condition.fetchIsError, intent, error);
}
