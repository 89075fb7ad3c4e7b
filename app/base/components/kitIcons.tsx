import { lazy, Suspense, type ComponentProps } from 'react';

const Icons = lazy(() => import('@expo/vector-icons/MaterialCommunityIcons'));

/** The icons that ready-made controls draw by themselves. Their table is large, and the first screens have none of them. */
export default function KitIcon(props: ComponentProps<typeof Icons>) {
  return (
    <Suspense fallback={null}>
      <Icons {...props} />
    </Suspense>
  );
}
