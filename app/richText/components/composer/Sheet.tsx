import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { MediumText } from '../../../base/components/AppText';
import { BottomSheet } from '../../../base/components/BottomSheet';
import { fontSizes, tolm_black } from '../../../contants/styles';

interface Props {
  title: string;
  onClose: () => void;
  children: ReactNode;
}

/** Something to choose, over the text that it is for. */
export const Sheet = ({ title, onClose, children }: Props) => (
  <BottomSheet label={title} onClose={onClose}>
    <MediumText accessibilityRole="header" text={title} style={styles.title} />
    {children}
  </BottomSheet>
);

const styles = StyleSheet.create({ title: { paddingVertical: 10, paddingHorizontal: 20, color: tolm_black, fontSize: fontSizes.large } });
