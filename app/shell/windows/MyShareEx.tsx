import { shareExtensionModule } from '../../platform/host/hostEvents';
import { HostModal } from '../../platform/host/hostModal';
import { ShareNavigators } from './ShareNavigators';

/** Sends what another app shares with this one. */
export const MyShareEx = () => (
  <HostModal onRequestClose={shareExtensionModule.close}>
    <ShareNavigators />
  </HostModal>
);
