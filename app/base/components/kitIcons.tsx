import type MaterialCommunityIcons from '@expo/vector-icons/MaterialCommunityIcons';
import { lazy, Suspense, type ComponentProps, type ComponentType } from 'react';

type Props = ComponentProps<typeof MaterialCommunityIcons>;

const Icons = lazy<ComponentType<Props>>(() =>
  // Without a network a control does without its icon: an error would take the whole screen away.
  import('@expo/vector-icons/MaterialCommunityIcons').catch(() => ({ default: () => null })));

/** The icons that ready-made controls draw by themselves. Their table is large, and the first screens have none of them. */
export default function KitIcon(props: Props) {
  return (
    <Suspense fallback={null}>
      <Icons {...props} />
    </Suspense>
  );
}
