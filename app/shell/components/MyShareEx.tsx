import { shareExtensionModule } from '../../platform/hostEvents';
import { HostModal } from '../../platform/hostModal';
import { ShareNavigators } from '../navigation/ShareNavigators';
import { nativeRootWrapper } from './nativeRootWrapper';

/** Sends what another app shares with this one. */
export const MyShareEx = nativeRootWrapper(() => (
  <HostModal onRequestClose={shareExtensionModule.close}>
    <ShareNavigators />
  </HostModal>
));
