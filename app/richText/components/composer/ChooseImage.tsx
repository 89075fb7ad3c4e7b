import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ModalWrapper } from '../../../base/components/layers/ModalWrapper';
import { MediaKeyboardScreen } from '../../../base/components/photos/MediaKeyboardScreen';
import { BarRoom } from '../../../base/components/screens/barRoom';
import { useTheme } from '../../../contants/styles';
import type { PhotoEntry } from '../../../platform/media/photos';

interface Props {
  title: string;
  withFilms: boolean;
  onSelect: (photos: PhotoEntry[]) => void;
  onClose: () => void;
}

export function ChooseImage({ title, withFilms, onSelect, onClose }: Props) {
  const { height } = useWindowDimensions();
  const { backGroundColor } = useTheme();
  const select = (photos: PhotoEntry[]) => {
    onSelect(photos);
    onClose();
  };
  return (
    <ModalWrapper isVisible staysOpen label={title} onBackdropPress={onClose} onBackButtonPress={onClose}>
      <View style={[styles.sheet, { backgroundColor: backGroundColor }]}>
        <MediaKeyboardScreen height={height * 0.6} action="Chèn" withFilms={withFilms} onPress={select} onUpdateStatusKeyboard={(isShown) => !isShown && onClose()} />
        <BarRoom />
      </View>
    </ModalWrapper>
  );
}

const styles = StyleSheet.create({ sheet: { overflow: 'hidden', borderTopLeftRadius: 20, borderTopRightRadius: 20 } });
