import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { fontSizes, tolm_black } from '../../../contants/styles';
import { ImageButton } from '../buttons/ImageButton';
import { AboveBar, BarRoom } from '../screens/barRoom';
import { MediumText } from '../texts/AppText';
import { ModalWrapper } from './ModalWrapper';

interface Props {
  title: string;
  onClose: () => void;
  children: ReactNode;
}

/** The lower half of the window: who has done something. */
export function PeoplePanel({ title, onClose, children }: Props) {
  return (
    <ModalWrapper isVisible label={title} onBackdropPress={onClose} onBackButtonPress={onClose}>
      <View style={styles.panel}>
        <View style={styles.header}>
          <MediumText accessibilityRole="header" text={title} style={styles.title} />
          <ImageButton icon="close" label="Đóng danh sách" color={tolm_black} onPress={onClose} />
        </View>
        <AboveBar>{children}</AboveBar>
        <BarRoom />
      </View>
    </ModalWrapper>
  );
}

const styles = StyleSheet.create({
  panel: {
    width: '100%', maxWidth: 480, height: '50%', alignSelf: 'center', paddingVertical: 8, borderTopLeftRadius: 20, borderTopRightRadius: 20,
    backgroundColor: '#fff',
  },
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingLeft: 16, paddingRight: 6 },
  title: { fontSize: fontSizes.huge, color: tolm_black },
});
