import type { ComponentType } from 'react';
import type { HostRoots } from '../../platform/host';
import { lazyScreen } from '../navigation/lazyScreen';
import { nativeRootWrapper } from './nativeRootWrapper';

const hosted = <Props extends object>(name: string, load: () => Promise<ComponentType<Props>>) =>
  lazyScreen(name, async () => nativeRootWrapper(await load()));

/** What the host shows in windows of their own. */
export const hostedRoots: HostRoots = {
  ThreadListFrameLayout: hosted('ThreadListFrameLayout', async () =>
    (await import('../../messenger/modules/roots/ThreadListFrameLayout')).ThreadListFrameLayout),
  MessageListFrameLayout: hosted('MessageListFrameLayout', async () =>
    (await import('../../messenger/modules/roots/MessageListFrameLayout')).MessageListFrameLayout),
  ImagePicker: hosted('ImagePicker', async () => (await import('../../messenger/modules/roots/ImagePicker')).ImagePicker),
  CameraOpen: hosted('CameraOpen', async () => (await import('../../messenger/modules/roots/CameraOpen')).CameraOpen),
  MyShareEx: hosted('MyShareEx', async () => (await import('../../messenger/modules/thread/share/MyShareEx')).MyShareEx),
};
