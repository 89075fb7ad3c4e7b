import { StyleSheet, View } from 'react-native';
import { AppText, MediumText, ModalWrapper, TextButton } from '../../../../base/components';
import { fileTitle, type AttachedFile } from '../../../../base/components/files/files';
import { openDownload } from '../../../../base/components/files/openDownload';
import { fontSizes, tolm_black } from '../../../../contants/styles';

interface Props {
  file: AttachedFile;
  colorThread: string;
  modalVisible: boolean;
  onHideModal: () => void;
}

/** Tells what a file is before it is downloaded. */
export function FileDownloadModal({ file, colorThread, modalVisible, onHideModal }: Props) {
  const download = () => {
    onHideModal();
    openDownload(file.url);
  };
  return (
    <ModalWrapper mode="center" label="Tải tệp" isVisible={modalVisible} onBackdropPress={onHideModal} onBackButtonPress={onHideModal}>
      <View style={styles.dialog}>
        <MediumText numberOfLines={4} text={fileTitle(file)} style={styles.name} />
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
