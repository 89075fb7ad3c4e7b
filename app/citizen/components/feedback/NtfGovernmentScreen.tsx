import type { ScreenProps } from '../../../shell/navigation/types';
import { groupIdThongBaoChinhQuyen } from '../../../settings/editions';
import { CitizenScreen } from '../CitizenScreen';
import { FeedbackFeedList } from './FeedbackFeedList';

/** What the authorities announce. */
export const NtfGovernmentScreen = ({ navigation, route: { params } }: ScreenProps<'NtfGovernmentScreen'>) => (
  <CitizenScreen title="Thông Báo Chính Quyền" color="#f8c06c" isLight navigation={navigation}>
    <FeedbackFeedList groupId={params.groupId ?? groupIdThongBaoChinhQuyen} type="notify" firstUse={params.firstUse} callbackUse={params.callbackUse} />
  </CitizenScreen>
);
