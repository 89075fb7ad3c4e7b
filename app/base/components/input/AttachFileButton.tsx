import { pickDocuments, type PickedDocument } from '../../../platform/deviceFiles/files';
import { showAlert } from '../../../platform/layers/alert';
import { logFailure } from '../../logFailure';
import { ImageButton } from '../buttons/ImageButton';

interface Props {
  label: string;
  color: string;
  /** Gets at least one file. */
  onPick: (files: PickedDocument[]) => void;
}

/** Chooses files of the phone to go with what is written. */
export function AttachFileButton({ label, color, onPick }: Props) {
  const attach = async () => {
    try {
      const files = await pickDocuments();
      if (files?.length) onPick(files);
    } catch (error) {
      logFailure('document picker', error);
      showAlert('Không mở được tệp', 'Vui lòng thử lại.');
    }
  };
  return <ImageButton icon="attach" label={label} color={color} size={26} onPress={() => void attach()} />;
}
