import { StyleSheet } from 'react-native';
import { AppText } from '../../../../base/components';
import { fileTitle, type AttachedFile } from '../../../../base/components/files/files';
import { openDownload } from '../../../../base/components/files/openDownload';
import { Dialog } from '../../../../base/components/layers/Dialog';

interface Props {
  file: AttachedFile;
  colorThread: string;
  onClose: () => void;
}

/** Tells what a file is before it is downloaded. */
export const FileDownloadModal = ({ file, colorThread, onClose }: Props) => (
  <Dialog title={fileTitle(file)} action="Tải Xuống" color={colorThread} onConfirm={() => openDownload(file.url)} onClose={onClose}>
    <AppText text={`Kích thước file: ${file.size}bytes`} style={styles.size} />
  </Dialog>
);

const styles = StyleSheet.create({ size: { paddingHorizontal: 20, color: '#616161' } });
