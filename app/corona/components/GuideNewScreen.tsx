import type { ScreenProps } from '../../shell/navigation/types';
import { BlueScreen } from './BlueScreen';
import { NewsGroupEntryList } from './NewsGroupEntryList';

/** What is worth knowing, as a group has collected it. */
export const GuideNewScreen = ({ navigation, route }: ScreenProps<'GuideNewScreen'>) => (
  <BlueScreen title="Kiến thức" navigation={navigation}>
    <NewsGroupEntryList groupId={route.params?.id ?? ''} />
  </BlueScreen>
);
