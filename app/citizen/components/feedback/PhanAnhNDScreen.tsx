import type { ScreenProps } from '../../../shell/navigation/types';
import { groupIdGopY } from '../../../settings/editions';
import { CitizenScreen } from '../CitizenScreen';
import { CitizenFeedbackScreen } from './CitizenFeedbackScreen';

/** What citizens report to the authorities, and what became of it. */
export const PhanAnhNDScreen = ({ navigation, route: { params } }: ScreenProps<'PhanAnhNDScreen'>) => (
  <CitizenScreen title="Phản ánh người dân" color="#6b8dc8" navigation={navigation}>
    <CitizenFeedbackScreen
      groupId={groupIdGopY}
      showHeader={false}
      showMap={false}
      firstUse={params?.firstUse}
      callbackUse={params?.callbackUse}
    />
  </CitizenScreen>
);
