import { createActionNoAppID, createApiFamily, createFetchTypes } from '../../base/actions';
import type { UploadAnswer } from '../../base/callApi';
import type { ActionCondition, Id } from '../../base/types';

/** A stored file, as the file service tells of it. */
export interface AttachmentRecord {
  data: {
    id: Id;
    /** Id of the local file that it was made from. */
    offlineId?: Id;
    url: string;
    fileName: string;
    mime: string;
    size: number;
    width?: number;
    height?: number;
  };
}

export interface FailedUpload {
  /** Id of the local file. */
  offlineId?: Id;
  fileName?: string;
}

export interface UploadSlot {
  id: Id;
  href: string;
  /** Goes back with the file. */
  wt: string;
}

/** How a caller follows its upload; each step is told only to those who ask. */
export interface UploadCallbacks {
  /** Says of each file whether it may go. */
  beforeUpload?(file: unknown, files: Iterable<unknown>, uploadLocal?: boolean): boolean;
  onAddFileFail?(id: Id | undefined, refused: { itemIds: Id[] }, records: Record<Id, unknown>): void;
  onAfterGetUploadId?(
    batchId: Id,
    uploadIds: { itemIds: Id[] },
    slots: Record<Id, UploadSlot>,
    uploadLocal?: boolean,
  ): void;
  onProcessUpload?(id: Id, percent: number): void;
  finishUpload?(
    stored: Record<Id, AttachmentRecord>,
    failed: FailedUpload[],
    batchId: Id,
    uploadLocal?: boolean,
  ): unknown;
}

/** How an upload is to be done; travels through all of its steps. */
interface Flags {
  resizeImage?: boolean;
  uploadLocal?: boolean;
  /** Each file ends on its own, not with its batch. */
  uploadToSend?: boolean;
}

export interface Upload extends Flags {
  id?: Id;
  files: Iterable<unknown>;
  callBack?: UploadCallbacks;
  /** The action that the finished upload puts, for callers without a callback. */
  typeAction?: string;
}

export interface PickedUpload {
  parentId: Id;
  id: Id;
  callBack?: UploadCallbacks;
}

export interface UploadAddress extends Flags {
  files: Iterable<unknown>;
  callBackData: Upload;
}

export interface UploadFile extends Omit<Flags, 'resizeImage'> {
  id: Id;
  href: string;
  formData: FormData;
  parentId?: Id;
  callBack?: UploadCallbacks;
  typeAction?: string;
}

export const UPLOAD_UI = {
  UPLOAD: 'UPLOAD_UPLOAD',
  GET_ADDRESS: 'UPLOAD_GET_ADDRESS_UI',
  ADD: 'UPLOAD_ADD_UI',
  REMOVE: 'UPLOAD_REMOVE_UI',
  CHECK_UPLOAD_LOCAL: 'CHECK_UPLOAD_LOCAL',
};

export const uploadUi = {
  upload: (
    id: Id | undefined,
    files: Iterable<unknown>,
    callBack?: UploadCallbacks,
    typeAction?: string,
    resizeImage?: boolean,
    uploadLocal?: boolean,
    uploadToSend?: boolean,
    fetchIsError?: ActionCondition['fetchIsError'],
  ) =>
    createActionNoAppID<Upload>(
      UPLOAD_UI.UPLOAD,
      { id, files, callBack, typeAction, resizeImage, uploadLocal, uploadToSend },
      {},
      { fetchIsError },
    ),
  getAddress: (
    files: Iterable<unknown>,
    callBackData: Upload,
    resizeImage?: boolean,
    uploadLocal?: boolean,
    uploadToSend?: boolean,
  ) =>
    createActionNoAppID<UploadAddress>(UPLOAD_UI.GET_ADDRESS, {
      files,
      callBackData,
      resizeImage,
      uploadLocal,
      uploadToSend,
    }),
  add: (
    id: Id,
    href: string,
    formData: FormData,
    fetchIsSuccess?: ActionCondition['fetchIsSuccess'],
    fetchIsError?: ActionCondition['fetchIsError'],
    parentId?: Id,
    callBack?: UploadCallbacks,
    typeAction?: string,
    uploadLocal?: boolean,
    uploadToSend?: boolean,
    offlineId?: Id,
  ) => ({
    ...createActionNoAppID<UploadFile>(
      UPLOAD_UI.ADD,
      { id, href, formData, parentId, callBack, typeAction, uploadLocal, uploadToSend },
      {},
      { fetchIsSuccess, fetchIsError },
    ),
    original: { offlineId },
  }),
  remove: (parentId: Id, href: string, id: Id, onCallBackRemoveSuccess?: (removed: unknown) => void) =>
    createActionNoAppID(UPLOAD_UI.REMOVE, { parentId, href, id, onCallBackRemoveSuccess }),
  checkUploadLocal: (parentId: Id, id: Id, callBack?: UploadCallbacks) =>
    createActionNoAppID<PickedUpload>(UPLOAD_UI.CHECK_UPLOAD_LOCAL, { parentId, id, callBack }),
};

export const UPLOAD_API = {
  GET_ADDRESS: createFetchTypes('UPLOAD_GET_ADDRESS_UI'),
  ADD: createFetchTypes('UPLOAD_ADD_API'),
  REMOVE: createFetchTypes('UPLOAD_REMOVE_API'),
};

const bodyOf = (answer: unknown) => (answer as UploadAnswer).data;

export const uploadApi = {
  getAddress: createApiFamily(UPLOAD_API.GET_ADDRESS, bodyOf),
  add: createApiFamily(UPLOAD_API.ADD, bodyOf),
  remove: createApiFamily(UPLOAD_API.REMOVE),
};
