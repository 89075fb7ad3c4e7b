import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ImageBackGround } from '../../../base/components';
import { ScrollPage } from '../../../base/components/screens/barRoom';
import { CitizenScreen } from '../../../citizen/components/CitizenScreen';
import { citizenPalette } from '../../../contants/styles/citizen';
import type { AppNavigation } from '../../../shell/navigation/types';

/** The frame of what the almanac tells about one day. */
export const AlmanacPage = ({ navigation, children }: { navigation: AppNavigation; children: ReactNode }) => (
  <CitizenScreen title="Xem lịch" color={citizenPalette.selectedDate} navigation={navigation}>
    <ImageBackGround>
      <ScrollPage contentContainerStyle={styles.page}>{children}</ScrollPage>
    </ImageBackGround>
  </CitizenScreen>
);

const styles = StyleSheet.create({
  page: { width: '100%', maxWidth: 640, alignSelf: 'center', gap: 12, padding: 12, paddingBottom: 32 },
});
