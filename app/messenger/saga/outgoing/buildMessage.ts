import { Map, OrderedMap } from 'immutable';
import type { SagaIterator } from 'redux-saga';
import { generateUUID } from '../../../base/generateUUID';
import { convert } from '../../../base/persistent';
import { read } from '../../../base/read';
import type { Id } from '../../../base/types';
import { getMeId } from '../../../session/selectors/me';
import { findLinks } from '../../links';
import type { Attachment, AttachmentMap, Message } from '../../types';

export const NO_FILES: AttachmentMap = OrderedMap<Id, Attachment>();

/** A message of the signed-in user, as it is before the server has it. */
export function* buildMessageRecord(content: string, files = NO_FILES, quote?: Message | '' | null): SagaIterator<Message> {
  const id = generateUUID();
  const data = {
    id,
    offlineId: id,
    senderId: yield* read(getMeId),
    content,
    createdDate: Date.now(),
    type: typeOf(content, files),
    ...(!files.isEmpty() && { attachment: files }),
    ...(quote && { quote: convert(quote) }),
  };
  return Map<string, unknown>({ version: 1, temporary: true, data: Map(data) }) as unknown as Message;
}

function typeOf(content: string, files: AttachmentMap): string {
  const first = files.first();
  if (first) return first.get('data').get('mime')?.includes('image') ? 'photo' : 'file';
  return findLinks(content) ? 'link' : 'text';
}
