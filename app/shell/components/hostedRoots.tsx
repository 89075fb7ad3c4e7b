import type { ComponentType } from 'react';
import { lazyScreen } from '../../base/components/lazyScreen';
import type { HostRoots } from '../../platform/host';
import { MainSetLibModule, shareExtensionModule } from '../../platform/hostEvents';
import { nativeRootWrapper } from './nativeRootWrapper';

const hosted = <Props extends object>(name: string, load: () => Promise<ComponentType<Props>>, close = MainSetLibModule.stopWindow) =>
  nativeRootWrapper(lazyScreen(name, load), close);

const messenger = () => import('../windows');

/** What the host shows in windows of their own. */
export const hostedRoots: HostRoots = {
  ThreadListFrameLayout: hosted('ThreadListFrameLayout', async () => (await messenger()).ThreadListFrameLayout),
  MessageListFrameLayout: hosted('MessageListFrameLayout', async () => (await messenger()).MessageListFrameLayout),
  MyShareEx: hosted('MyShareEx', async () => (await messenger()).MyShareEx, shareExtensionModule.close),
  ImagePicker: hosted('ImagePicker', async () => (await messenger()).ImagePicker),
  CameraOpen: hosted('CameraOpen', async () => (await messenger()).CameraOpen),
};
