import { useDispatch } from 'react-redux';
import { ImageButton } from '../../../../base/components';
import { generateUUID } from '../../../../base/generateUUID';
import { logFailure } from '../../../../base/logFailure';
import type { Id } from '../../../../base/types';
import { showAlert } from '../../../../platform/alert';
import { pickDocuments, type PickedDocument } from '../../../../platform/files';
import { messageUI } from '../../../actions';

const toAttachments = (files: PickedDocument[]) =>
  Object.fromEntries(files.map(({ uri, type, name, size }) => {
    const id = generateUUID();
    return [id, { data: { id, url: uri, mime: type, name, size } }];
  }));

/** Sends files from the phone: documents in one message, photos in the next. They show at once and are uploaded from there. */
export function AttachFileButton({ threadId, color }: { threadId: Id; color: string }) {
  const dispatch = useDispatch();
  const attach = async () => {
    try {
      const files = await pickDocuments();
      const isPhoto = ({ type }: PickedDocument) => type.includes('image');
      for (const part of [files?.filter((file) => !isPhoto(file)), files?.filter(isPhoto)]) {
        if (part?.length) dispatch(messageUI.sendMessage({ threadId, files: toAttachments(part), sendAttachLocal: true }));
      }
    } catch (error) {
      logFailure('document picker', error);
      showAlert('Không mở được tệp', 'Vui lòng thử lại.');
    }
  };
  return <ImageButton icon="attach" label="Gửi tệp" color={color} size={26} onPress={() => void attach()} />;
}
