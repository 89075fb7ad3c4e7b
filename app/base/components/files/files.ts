import { isMap } from 'immutable';
import { safeFileName } from '../../../platform/deviceFiles/fileNames';
import { isWebAddress } from '../../links';
import type { Id, PersistentMap } from '../../types';

export * from '../../../files/media';

/** A file that came with a message, an entry or a comment, as far as the sender's client has described it. */
export interface AttachedFile {
  id: Id;
  /** The id that it had on its sender's phone. */
  offlineId: Id;
  url: string;
  fileName: string;
  mime: string;
  size: number;
  width?: number | undefined;
  height?: number | undefined;
}

const text = (value: unknown) => (typeof value === 'string' ? value : '');
const length = (value: unknown) => (typeof value === 'number' && Number.isFinite(value) && value > 0 ? value : undefined);

/** The files of a message, or of one that a reply quotes. A quote comes as its sender wrote it, so nothing in it is sure. */
export function readFiles(messageData: PersistentMap | undefined): AttachedFile[] {
  const attachment: unknown = messageData?.get('attachment');
  if (!isMap(attachment)) return [];
  return [...attachment].flatMap(([key, record]) => readFile(String(key), record) ?? []);
}

/** One attachment; nothing where there is no file to show. On this phone lie only those that were chosen here. */
export function readFile(key: Id, record: unknown): AttachedFile | undefined {
  if (!isMap(record)) return undefined;
  const data: unknown = record.get('data');
  if (!isMap(data) || !(record.get('isLocal') ? text(data.get('url')) : isWebAddress(data.get('url')))) return undefined;
  return {
    id: text(data.get('id')) || key,
    offlineId: text(data.get('offlineId')),
    url: text(data.get('url')),
    fileName: text(data.get('fileName')) || text(data.get('name')),
    mime: text(data.get('mime')),
    size: length(data.get('size')) ?? 0,
    ...(sizeIn(data) ?? sizeIn(data.get('info'))),
  };
}

/** Only both sides together tell a picture's form. */
function sizeIn(described: unknown) {
  if (!isMap(described)) return undefined;
  const width = length(described.get('width'));
  const height = length(described.get('height'));
  return width && height ? { width, height } : undefined;
}

/** Recordings all have one name, by which clients know them. */
export const isVoice = ({ fileName }: Pick<AttachedFile, 'fileName'>) => fileName === 'record';
/** What people are told that a file is. */
export const fileTitle = (file: Pick<AttachedFile, 'fileName'>) => (isVoice(file) ? 'Tin nhắn thoại' : safeFileName(file.fileName, 'Tài liệu'));
