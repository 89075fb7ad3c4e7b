import type { ScreenProps } from '../../../shell/navigation/types';
import { CitizenScreen } from '../CitizenScreen';
import { CitizenFeedbackTab } from './CitizenFeedbackTab';

/** What citizens report to the authorities, and what became of it. */
export const PhanAnhNDScreen = ({ navigation, route: { params } }: ScreenProps<'PhanAnhNDScreen'>) => (
  <CitizenScreen title="Phản ánh người dân" color="#6b8dc8" navigation={navigation}>
    <CitizenFeedbackTab showHeader={false} firstUse={params?.firstUse} callbackUse={params?.callbackUse} />
  </CitizenScreen>
);
