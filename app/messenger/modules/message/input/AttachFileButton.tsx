import { useDispatch } from 'react-redux';
import { ImageButton } from '../../../../base/components';
import { logFailure } from '../../../../base/logFailure';
import type { Id } from '../../../../base/types';
import { showAlert } from '../../../../platform/alert';
import { pickDocuments } from '../../../../platform/files';
import { uploadUi } from '../../../../shell/actions';

/** Sends files from the phone; the messages follow once they are stored. */
export function AttachFileButton({ threadId, color }: { threadId: Id; color: string }) {
  const dispatch = useDispatch();
  const attach = async () => {
    try {
      const files = await pickDocuments();
      if (files) dispatch(uploadUi.upload(threadId, files, undefined, 'MESSENGER_APP_UPLOAD'));
    } catch (error) {
      logFailure('document picker', error);
      showAlert('Không mở được tệp', 'Vui lòng thử lại.');
    }
  };
  return <ImageButton icon="attach" label="Gửi tệp" color={color} size={26} onPress={() => void attach()} />;
}
