import { useDispatch } from 'react-redux';
import { documentsToAttachmentMap } from '../../../../base/components/files/toAttachmentMap';
import type { Id } from '../../../../base/types';
import type { PickedDocument } from '../../../../platform/deviceFiles/files';
import { messageUI } from '../../../actions';

const isPhoto = ({ type }: PickedDocument) => type.includes('image');

/** Sends files from the phone: documents in one message, photos in the next. They show at once and are uploaded from there. */
export function useSendFiles(threadId: Id) {
  const dispatch = useDispatch();
  return (picked: PickedDocument[]) => {
    for (const part of [picked.filter((file) => !isPhoto(file)), picked.filter(isPhoto)]) {
      if (part.length > 0) dispatch(messageUI.sendMessage({ threadId, files: documentsToAttachmentMap(part), sendAttachLocal: true }));
    }
  };
}
