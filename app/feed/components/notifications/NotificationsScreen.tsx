import { useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { BackHeader, ThemeBackground } from '../../../base/components';
import { useTheme } from '../../../contants/styles';
import type { Navigation } from './NotificationItem';
import { NotificationListContainer } from './NotificationListContainer';

const HEADER = 50;

/** The user's notifications, below a header that makes room as they scroll. */
export function NotificationsScreen({ navigation }: { navigation: Navigation & { goBack: () => void } }) {
  const theme = useTheme();
  const { top } = useSafeAreaInsets();
  const [shift, setShift] = useState<Animated.AnimatedInterpolation<number>>();
  const shifted = shift && { transform: [{ translateY: shift }] };
  return (
    <ThemeBackground>
      <View style={[styles.screen, { paddingTop: top, backgroundColor: theme.backGroundColor }]}>
        <View style={styles.body}>
          <Animated.View style={[styles.header, { backgroundColor: theme.backGroundTab }, shifted]}>
            <BackHeader navigationApp={navigation} text="Thông báo" colorText={theme.titleColor} />
          </Animated.View>
          <NotificationListContainer navigationApp={navigation} headerHeight={HEADER} onAnimation={setShift} />
        </View>
      </View>
    </ThemeBackground>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  body: { flex: 1, overflow: 'hidden' },
  header: { position: 'absolute', zIndex: 1, top: 0, left: 0, right: 0, height: HEADER },
});
