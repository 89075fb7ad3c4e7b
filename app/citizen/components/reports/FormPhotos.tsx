import Ionicons from '@expo/vector-icons/Ionicons';
import { memo, useState, type Dispatch, type SetStateAction } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { ImageButton } from '../../../base/components/buttons/ImageButton';
import { CameraModal } from '../../../base/components/photos/CameraModal';
import { AppText } from '../../../base/components/texts/AppText';
import { fontSizes, tolm_black } from '../../../contants/styles';
import { hasPhotoLibrary, type PhotoEntry } from '../../../platform/media/photos';
import { ChooseImage } from '../../../richText/components/composer/ChooseImage';
import { addPhotos, type EntryFile } from '../../../richText/components/composer/files';
import { FileTiles } from '../../../richText/components/composer/FileTiles';
import { useFileCopies } from '../../../richText/components/composer/useFileCopies';
import { FORM_PADDING, FORM_WIDTH, formColors } from './formStyles';

interface Props {
  files: EntryFile[];
  setFiles: Dispatch<SetStateAction<EntryFile[]>>;
  /** Leads to the camera without a way through the chooser. */
  withCamera?: boolean;
}

const IN_ROW = 4;
/** From the frame of the field that they stand in. */
const INSET = 13;

/** The photos of a form. Drawn by itself, so that it doesn't follow each letter typed beside it. */
export const FormPhotos = memo(function FormPhotos({ files, setFiles, withCamera = false }: Props) {
  const { width } = useWindowDimensions();
  const [opened, setOpened] = useState<'chooser' | 'camera'>();
  useFileCopies(files);
  const close = () => setOpened(undefined);
  const add = (photos: PhotoEntry[]) => setFiles((held) => addPhotos(held, photos));
  const remove = (file: EntryFile) => setFiles((held) => held.filter((one) => one !== file));
  const side = Math.floor((Math.min(width, FORM_WIDTH) - 2 * (FORM_PADDING + INSET)) / IN_ROW) - 1;
  return (
    <>
      <View style={styles.tiles}>
        <FileTiles {...{ files, side }} onRemove={remove} />
      </View>
      {withCamera ? (
        <View style={styles.buttons}>
          <ImageButton icon="image-outline" label="Chọn ảnh" color={formColors.icon} onPress={() => setOpened('chooser')} style={styles.button} />
          <ImageButton icon="camera-outline" label="Chụp ảnh" color={formColors.icon} onPress={() => setOpened('camera')} style={styles.button} />
        </View>
      ) : (
        <Pressable accessibilityRole="button" onPress={() => setOpened('chooser')} style={({ pressed }) => [styles.row, pressed && styles.pressed]}>
          <View style={styles.disc}>
            <Ionicons name="image" size={18} color={formColors.icon} aria-hidden />
          </View>
          <AppText text="Ảnh/Video" style={styles.text} />
        </Pressable>
      )}
      {opened === 'chooser' && <ChooseImage title="Chọn một ảnh" withFilms={!withCamera} onSelect={add} onClose={close} />}
      {/* Without a library each photo taken would become a download. */}
      <CameraModal isVisible={opened === 'camera'} autoSave={hasPhotoLibrary} onCloseModal={close} onSend={(photo) => add([photo])} />
    </>
  );
});

const styles = StyleSheet.create({
  tiles: { marginLeft: INSET },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 48, paddingHorizontal: 12, borderRadius: 12 },
  pressed: { backgroundColor: '#eef4fa' },
  disc: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center', borderRadius: 16, backgroundColor: formColors.quiet },
  text: { color: tolm_black, fontSize: fontSizes.large },
  buttons: { flexDirection: 'row', justifyContent: 'center', gap: 16, marginVertical: 12 },
  button: { width: 48, height: 48, borderWidth: 1, borderColor: '#c4c7ca', borderRadius: 10 },
});
