import { localFiles } from '../../../files/localFiles';
import type { PickedDocument } from '../../../platform/deviceFiles/files';
import type { PhotoEntry } from '../../../platform/media/photos';

/** Describes photos that are still on the phone as a message's attachments, in the order in which they were chosen. */
export const toAttachmentMap = (photos: PhotoEntry[]) =>
  localFiles(photos.map(({ type, image: { uri, width, height } }) => ({ url: uri, mime: type, width, height })));

/** The same for files that were picked by name. */
export const documentsToAttachmentMap = (files: PickedDocument[]) =>
  localFiles(files.map(({ uri, type, name, size }) => ({ url: uri, mime: type, name, size })));
