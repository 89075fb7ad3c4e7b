import { createActionNoAppID, createApiFamily, createFetchTypes } from '../../base/actions';
import type { Id } from '../../base/types';

export const DOCUMENT_UI = {
  DELETE: 'DOCUMENT_DELETE_UI',
  UPLOAD: 'DOCUMENT_UPLOAD_UI',
  UPDATE_NAME: 'DOCUMENT_UPDATE_NAME_UI',
  UPLOAD_SERVER: 'DOCUMENT_UPLOAD_SERVER_ONLY_OFFICE',
  CREATE_FILE: 'DOCUMENT_CREATE_FILE_UI',
  OPEN_EDIT: 'DOCUMENT_OPEN_EDIT_UI',
  MOVE_FILE: 'DOCUMENT_MOVE_FILE_UI',
  UPDATE_AFTER_MOVE: 'DOCUMENT_UPDATE_AFTER_MOVE_UI',
};

/** For clients with folders and an office server; this one only notes when a document has moved. */
export const documentUi = {
  remove: (documentId: Id, folderId: Id) => createActionNoAppID(DOCUMENT_UI.DELETE, { documentId, folderId }),
  upload: (folderId: Id, document: unknown) => createActionNoAppID(DOCUMENT_UI.UPLOAD, { folderId, document }),
  updateName: (documentId: Id, valueName: string, folderId: Id) =>
    createActionNoAppID(DOCUMENT_UI.UPDATE_NAME, { documentId, valueName, folderId }),
  uploadServer: (file: unknown, folderId: Id, callBackProgress?: (percent: number) => void) =>
    createActionNoAppID(DOCUMENT_UI.UPLOAD_SERVER, { file, folderId, callBackProgress }),
  createFile: (folderId: Id, title: string) => createActionNoAppID(DOCUMENT_UI.CREATE_FILE, { folderId, title }),
  openEdit: (fileId: Id) => createActionNoAppID(DOCUMENT_UI.OPEN_EDIT, { fileId }),
  moveFile: (dragId: Id, dropId: Id, folderCurrentId: Id) =>
    createActionNoAppID(DOCUMENT_UI.MOVE_FILE, { dragId, dropId, folderCurrentId }),
  /** `data` is the answer that lists the document in its new folder. */
  updateAfterMove: (parentId: Id, data: unknown, parentIdOld: Id, id: Id) =>
    createActionNoAppID(DOCUMENT_UI.UPDATE_AFTER_MOVE, { parentId, data, parentIdOld, id }),
};

export const DOCUMENT_API = {
  UPLOAD_FILE: createFetchTypes('DOCUMENT_UPLOAD_FILE_API'),
  CREATE_FILE: createFetchTypes('DOCUMENT_CREATE_FILE_API'),
  UPDATE_FILE: createFetchTypes('DOCUMENT_UPDATE_FILE_API'),
  OPEN_EDIT_FILE: createFetchTypes('DOCUMENT_OPEN_EDIT_FILE_API'),
  DELETE_FILE: createFetchTypes('DOCUMENT_DELETE_FILE_API'),
};

const dataOf = (answer: unknown) => ({ data: (answer as { response?: unknown }).response });

export const documentApi = {
  uploadFile: createApiFamily(DOCUMENT_API.UPLOAD_FILE, dataOf),
  createFile: createApiFamily(DOCUMENT_API.CREATE_FILE, dataOf),
  updateFile: createApiFamily(DOCUMENT_API.UPDATE_FILE, dataOf),
  openFile: createApiFamily(DOCUMENT_API.OPEN_EDIT_FILE, dataOf),
  deleteFile: createApiFamily(DOCUMENT_API.DELETE_FILE, dataOf),
};
