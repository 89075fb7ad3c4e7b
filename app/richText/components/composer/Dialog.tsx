import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { MediumText } from '../../../base/components/AppText';
import { ModalWrapper } from '../../../base/components/ModalWrapper';
import { TextButton } from '../../../base/components/TextButton';
import { fontSizes, tolm_black } from '../../../contants/styles';

interface Props {
  title: string;
  /** Missing while there is nothing to confirm. */
  onConfirm: (() => void) | undefined;
  onClose: () => void;
  children: ReactNode;
}

/** Asks for something that has to be typed or counted. It stands high enough for a keyboard below it. */
export const Dialog = ({ title, onConfirm, onClose, children }: Props) => (
  <ModalWrapper isVisible mode="center" label={title} onBackdropPress={onClose} onBackButtonPress={onClose} style={styles.place}>
    <View style={styles.dialog}>
      <MediumText accessibilityRole="header" text={title} style={styles.title} />
      {children}
      <View style={styles.buttons}>
        <TextButton text="Hủy" color="#616161" onPress={onClose} />
        <TextButton
          text="Chèn"
          disabled={!onConfirm}
          onPress={() => {
            onConfirm?.();
            onClose();
          }}
        />
      </View>
    </View>
  </ModalWrapper>
);

const styles = StyleSheet.create({
  place: { justifyContent: 'flex-start', paddingTop: 96 },
  dialog: { width: '88%', maxWidth: 380, borderRadius: 16, backgroundColor: '#fff' },
  title: { padding: 20, paddingBottom: 12, fontSize: fontSizes.large, color: tolm_black },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 8, padding: 8 },
});
