import type { Id } from '../../../base/types';
import { localFile } from '../../../files/localFiles';
import type { PhotoEntry } from '../../../platform/media/photos';

/** A file that goes with a post: still on the phone, or stored with an earlier version of it. */
export interface EntryFile {
  /** See `files/localFiles`. */
  isLocal?: boolean;
  data: { id: Id; url: string; mime: string; name: string } & Record<string, unknown>;
}

const toFile = ({ type, group_name, image: { uri, width, height } }: PhotoEntry): EntryFile =>
  localFile({ url: uri, mime: type, name: uri.slice(uri.lastIndexOf('/') + 1), group_name, width, height });

/** Adds photos behind those that are there; none twice. */
export const addPhotos = (files: EntryFile[], photos: PhotoEntry[]): EntryFile[] => [
  ...files,
  ...photos.filter(({ image }) => !files.some(({ data }) => data.url === image.uri)).map(toFile),
];

/** As the attachments of an entry are handed on. */
export const attachmentsOf = (files: EntryFile[]) => ({
  attachmentIds: files.map(({ data }) => data.id),
  attachments: Object.fromEntries(files.map((file) => [file.data.id, file])),
});
