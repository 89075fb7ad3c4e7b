import type { ComponentType } from 'react';
import { lazyScreen } from '../../base/components/loading/lazyScreen';
import { persistor } from '../../base/program';
import type { HostRoots } from '../../platform/host/host';
import { MainSetLibModule, shareExtensionModule } from '../../platform/host/hostEvents';
import { mainAppWrapper } from './mainAppWrapper';
import { nativeRootWrapper } from './nativeRootWrapper';

/** As the main app does, it waits for the saved state: lists that were read before would have to be joined with it. */
const onceRestored = <Props extends object>(name: string, load: () => Promise<ComponentType<Props>>) =>
  lazyScreen(name, () => persistor.restored.then(load));

/** Each may be the only one that the host starts. */
const hosted = <Props extends object>(name: string, load: () => Promise<ComponentType<Props>>) =>
  nativeRootWrapper(onceRestored(name, async () => mainAppWrapper(await load())), MainSetLibModule.stopWindow);

const messenger = () => import('../windows');

/** What the host shows in windows of their own. */
export const hostedRoots: HostRoots = {
  ThreadListFrameLayout: hosted('ThreadListFrameLayout', async () => (await messenger()).ThreadListFrameLayout),
  MessageListFrameLayout: hosted('MessageListFrameLayout', async () => (await messenger()).MessageListFrameLayout),
  // There, somebody may have to sign in first.
  MyShareEx: nativeRootWrapper(onceRestored('MyShareEx', async () => (await messenger()).MyShareEx), shareExtensionModule.close),
  ImagePicker: hosted('ImagePicker', async () => (await messenger()).ImagePicker),
  CameraOpen: hosted('CameraOpen', async () => (await messenger()).CameraOpen),
};
