import type { ComponentType } from 'react';
import { lazyScreen } from '../../base/components/lazyScreen';
import type { HostRoots } from '../../platform/host';
import { nativeRootWrapper } from './nativeRootWrapper';

const hosted = <Props extends object>(name: string, load: () => Promise<ComponentType<Props>>) =>
  lazyScreen(name, async () => nativeRootWrapper(await load()));

const messenger = () => import('../windows');

/** What the host shows in windows of their own. */
export const hostedRoots: HostRoots = {
  ThreadListFrameLayout: hosted('ThreadListFrameLayout', async () => (await messenger()).ThreadListFrameLayout),
  MessageListFrameLayout: hosted('MessageListFrameLayout', async () => (await messenger()).MessageListFrameLayout),
  MyShareEx: hosted('MyShareEx', async () => (await messenger()).MyShareEx),
  ImagePicker: hosted('ImagePicker', async () => (await messenger()).ImagePicker),
  CameraOpen: hosted('CameraOpen', async () => (await messenger()).CameraOpen),
};
