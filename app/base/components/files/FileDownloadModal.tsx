import { StyleSheet, View } from 'react-native';
import { fontSizes, tolm_black } from '../../../contants/styles';
import { openAddress } from '../../../platform/openAddress';
import { AppText, MediumText } from '../AppText';
import { ModalWrapper } from '../ModalWrapper';
import { TextButton } from '../TextButton';
import type { AttachedFile } from './files';

interface Props {
  name: string;
  file: AttachedFile;
  colorThread: string;
  modalVisible: boolean;
  onHideModal: () => void;
}

/** Tells what a file is before it is downloaded. */
export function FileDownloadModal({ name, file, colorThread, modalVisible, onHideModal }: Props) {
  const download = () => {
    onHideModal();
    // Any other address, coming from somebody else, could start something on the phone.
    if (/^https?:/i.test(file.url)) openAddress(`${file.url}&dl=1`).catch(() => undefined);
  };
  return (
    <ModalWrapper mode="center" label="Tải tệp" isVisible={modalVisible} onBackdropPress={onHideModal} onBackButtonPress={onHideModal}>
      <View style={styles.dialog}>
        <MediumText numberOfLines={4} text={name} style={styles.name} />
        <AppText text={`Kích thước file: ${file.size}bytes`} style={styles.size} />
        <View style={styles.buttons}>
          <TextButton text="Hủy" color="#616161" onPress={onHideModal} />
          <TextButton text="Tải Xuống" color={colorThread} onPress={download} />
        </View>
      </View>
    </ModalWrapper>
  );
}

const styles = StyleSheet.create({
  dialog: { width: '80%', maxWidth: 420, gap: 8, padding: 20, paddingBottom: 8, borderRadius: 16, backgroundColor: '#fff' },
  name: { fontSize: fontSizes.large, color: tolm_black },
  size: { color: '#616161' },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 8 },
});
