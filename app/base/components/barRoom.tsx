import { useMemo, type ComponentProps, type ReactNode } from 'react';
import { ScrollView, View, type ScrollViewProps } from 'react-native';
import { SafeAreaInsetsContext, SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';

/** Room for the phone's own bar at the end of whatever goes on below it: of a page that scrolls, a sheet, a panel. */
export function BarRoom() {
  const { bottom } = useSafeAreaInsets();
  return bottom > 0 && <View style={{ width: '100%', height: bottom }} />;
}

/** A page whose end can be scrolled clear of the phone's lower bar. */
export const ScrollPage = ({ children, ...rest }: ScrollViewProps) => (
  <ScrollView {...rest}>
    {children}
    <BarRoom />
  </ScrollView>
);

/** The frame of a screen whose end sees to that room itself, as pages, lists and inputs do. */
export const ScreenFrame = (props: Omit<ComponentProps<typeof SafeAreaView>, 'edges'>) => <SafeAreaView edges={['top', 'left', 'right']} {...props} />;

interface Props {
  /** False as long as nothing stands below. */
  isAbove?: boolean;
  children: ReactNode;
}

/** For what ends above the phone's lower bar, as something else stands there: no list in it has to leave room for the bar. */
export function AboveBar({ isAbove = true, children }: Props) {
  const insets = useSafeAreaInsets();
  const own = useMemo(() => (isAbove ? { ...insets, bottom: 0 } : insets), [insets, isAbove]);
  return <SafeAreaInsetsContext value={own}>{children}</SafeAreaInsetsContext>;
}
