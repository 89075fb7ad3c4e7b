import { PaperProvider } from 'react-native-paper';
import { HostModal } from '../../platform/hostModal';
import { shareExtensionModule } from '../../platform/hostEvents';
import { ShareNavigators } from '../navigation/ShareNavigators';
import { nativeRootWrapper } from './nativeRootWrapper';

const Share = nativeRootWrapper(() => (
  <HostModal onRequestClose={shareExtensionModule.close}>
    <ShareNavigators />
  </HostModal>
));

/** Sends what another app shares with this one. */
export const MyShareEx = () => (
  <PaperProvider>
    <Share />
  </PaperProvider>
);
