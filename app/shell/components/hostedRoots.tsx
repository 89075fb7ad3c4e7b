import type { ComponentType } from 'react';
import { lazyScreen } from '../../base/components/lazyScreen';
import type { HostRoots } from '../../platform/host';
import { MainSetLibModule, shareExtensionModule } from '../../platform/hostEvents';
import { mainAppWrapper } from './mainAppWrapper';
import { nativeRootWrapper } from './nativeRootWrapper';

/** Each may be the only one that the host starts. */
const hosted = <Props extends object>(name: string, load: () => Promise<ComponentType<Props>>) =>
  nativeRootWrapper(mainAppWrapper(lazyScreen(name, load)), MainSetLibModule.stopWindow);

const messenger = () => import('../windows');

/** What the host shows in windows of their own. */
export const hostedRoots: HostRoots = {
  ThreadListFrameLayout: hosted('ThreadListFrameLayout', async () => (await messenger()).ThreadListFrameLayout),
  MessageListFrameLayout: hosted('MessageListFrameLayout', async () => (await messenger()).MessageListFrameLayout),
  // There, somebody may have to sign in first.
  MyShareEx: nativeRootWrapper(lazyScreen('MyShareEx', async () => (await messenger()).MyShareEx), shareExtensionModule.close),
  ImagePicker: hosted('ImagePicker', async () => (await messenger()).ImagePicker),
  CameraOpen: hosted('CameraOpen', async () => (await messenger()).CameraOpen),
};
