import type { HostRoots } from '../../platform/host';
import { lazyScreen } from '../navigation/lazyScreen';
import { UnbuiltScreen } from '../navigation/UnbuiltScreen';
import { nativeRootWrapper } from './nativeRootWrapper';

const unbuilt = (title: string) => nativeRootWrapper(() => <UnbuiltScreen title={title} />);

/** What the host shows in windows of their own. */
export const hostedRoots: HostRoots = {
  ThreadListFrameLayout: lazyScreen('ThreadListFrameLayout', async () =>
    nativeRootWrapper((await import('../../messenger/modules/roots/ThreadListFrameLayout')).ThreadListFrameLayout)),
  MessageListFrameLayout: lazyScreen('MessageListFrameLayout', async () =>
    nativeRootWrapper((await import('../../messenger/modules/roots/MessageListFrameLayout')).MessageListFrameLayout)),
  MyShareEx: lazyScreen('MyShareEx', async () => (await import('./MyShareEx')).MyShareEx),
  ImagePicker: lazyScreen('ImagePicker', async () =>
    nativeRootWrapper((await import('../../messenger/modules/roots/ImagePicker')).ImagePicker)),
  CameraOpen: unbuilt('Máy ảnh'),
};
