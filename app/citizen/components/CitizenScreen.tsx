import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { BackHeader, ThemeBackground } from '../../base/components';
import { useSolidStatusBar } from '../../base/components/useSolidStatusBar';
import { isDarkTheme, useTheme } from '../../contants/styles';
import { getTheme } from '../../session/selectors';
import type { AppNavigation } from '../../shell/navigation/types';

interface Props {
  title: string;
  /** Of the title bar in the light theme. */
  color: string;
  isLight?: boolean;
  /** The bar's colour goes on below it. */
  isFilled?: boolean;
  navigation: Pick<AppNavigation, 'goBack'>;
  children: ReactNode;
}

/** The frame of the citizens' screens: each has a bar in its own colour. */
export function CitizenScreen({ title, color, isLight, isFilled, navigation, children }: Props) {
  const { backGroundColor, backGroundHeaderApp } = useTheme();
  const isDark = isDarkTheme(useSelector(getTheme));
  const surface = { backgroundColor: isDark ? backGroundHeaderApp : color };
  useSolidStatusBar('#0f67b8');
  return (
    <View style={[styles.screen, { backgroundColor: backGroundColor }]}>
      <ThemeBackground>
        <View style={[styles.screen, isFilled && surface]}>
          <SafeAreaView edges={['top']} style={surface}>
            <BackHeader navigationApp={navigation} text={title} colorText="#fff" hasShadow={isLight && !isDark} />
          </SafeAreaView>
          {children}
        </View>
      </ThemeBackground>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
