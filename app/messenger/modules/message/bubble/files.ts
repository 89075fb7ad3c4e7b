import { isMap } from 'immutable';
import type { Id, PersistentMap } from '../../../../base/types';
import { safeFileName } from '../../../../platform/fileNames';

/** A file of a message, as far as the sender's client has described it. */
export interface MessageFile {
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
export function readFiles(messageData: PersistentMap | undefined): MessageFile[] {
  const attachment: unknown = messageData?.get('attachment');
  if (!isMap(attachment)) return [];
  return [...attachment].flatMap(([key, entry]) => {
    const data: unknown = isMap(entry) && entry.get('data');
    if (!isMap(data) || !text(data.get('url'))) return [];
    return {
      id: text(data.get('id')) || String(key),
      offlineId: text(data.get('offlineId')),
      url: text(data.get('url')),
      fileName: text(data.get('fileName')) || text(data.get('name')),
      mime: text(data.get('mime')),
      size: length(data.get('size')) ?? 0,
      width: length(data.get('width')),
      height: length(data.get('height')),
    };
  });
}

export const isVideo = ({ mime }: MessageFile) => mime === 'video/mp4';

/** Recordings all have one name, by which clients know them. */
export const isVoice = ({ fileName }: Pick<MessageFile, 'fileName'>) => fileName === 'record';
/** What people are told that a file is. */
export const fileTitle = (file: Pick<MessageFile, 'fileName'>) => (isVoice(file) ? 'Tin nhắn thoại' : safeFileName(file.fileName, 'Tài liệu'));
