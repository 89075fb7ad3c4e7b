import type { ReactNode } from 'react';
import { StatusBar, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { BackHeader } from '../../base/components';
import { isDarkTheme, useTheme } from '../../contants/styles';
import { getTheme } from '../../session/selectors';
import type { AppNavigation } from '../../shell/navigation/types';

interface Props {
  title: string;
  navigation: AppNavigation;
  children: ReactNode;
}

/** The frame of the screens that tell about the epidemic. */
export function BlueScreen({ title, navigation, children }: Props) {
  const { backGroundHeaderApp } = useTheme();
  const isDark = isDarkTheme(useSelector(getTheme));
  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={[styles.screen, { backgroundColor: isDark ? backGroundHeaderApp : '#6b8dc8' }]}>
      <StatusBar barStyle="light-content" />
      <BackHeader navigationApp={navigation} text={title} colorText="#fff" />
      {children}
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
