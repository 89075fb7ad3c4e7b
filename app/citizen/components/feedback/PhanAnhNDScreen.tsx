import type { ScreenProps } from '../../../shell/navigation/types';
import { groupIdGopY } from '../../../settings/editions';
import { CitizenScreen } from '../CitizenScreen';
import { FeedbackFeedList } from './FeedbackFeedList';

/** What citizens report to the authorities, and what became of it. */
export const PhanAnhNDScreen = ({ navigation, route: { params } }: ScreenProps<'PhanAnhNDScreen'>) => (
  <CitizenScreen title="Phản ánh người dân" color="#6b8dc8" navigation={navigation}>
    <FeedbackFeedList groupId={groupIdGopY} type="feedback" firstUse={params?.firstUse} callbackUse={params?.callbackUse} />
  </CitizenScreen>
);
