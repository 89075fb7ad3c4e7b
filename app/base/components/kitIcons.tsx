import { lazy, Suspense, type ComponentProps } from 'react';

const loadIcons = () => import('@expo/vector-icons/MaterialCommunityIcons');
// Without a network a control does without its icon: an error would take the whole screen away.
const Icons = lazy(() => loadIcons().catch(() => ({ default: (() => null) as unknown as Awaited<ReturnType<typeof loadIcons>>['default'] })));

/** The icons that ready-made controls draw by themselves. Their table is large, and the first screens have none of them. */
export default function KitIcon(props: ComponentProps<typeof Icons>) {
  return (
    <Suspense fallback={null}>
      <Icons {...props} />
    </Suspense>
  );
}
