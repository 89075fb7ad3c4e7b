import { CitizenScreen } from '../../citizen/components/CitizenScreen';
import type { ScreenProps } from '../../shell/navigation/types';
import { NewsGroupEntryList } from './NewsGroupEntryList';

/** What is worth knowing, as a group has collected it. */
export const GuideNewScreen = ({ navigation, route }: ScreenProps<'GuideNewScreen'>) => (
  <CitizenScreen isFilled color="#6b8dc8" title="Kiến thức" navigation={navigation}>
    <NewsGroupEntryList groupId={route.params?.id ?? ''} />
  </CitizenScreen>
);
