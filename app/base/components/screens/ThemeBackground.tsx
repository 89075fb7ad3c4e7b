import { Image } from 'expo-image';
import type { ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { isDarkTheme } from '../../../contants/styles';
import { COMPANY_CONFIG_KEYS, companyConfigSelectors } from '../../../organisation/selectors';
import { isIOS, isTablet } from '../../../platform/app';
import { getTheme } from '../../../session/selectors';
import { settings } from '../../../settings';
import type { RootState } from '../../types';

const getBackground = (state: RootState) =>
  companyConfigSelectors.getConfig(state, COMPANY_CONFIG_KEYS.background) as string | undefined;

/** Lays a screen of the dark theme on the company's picture. */
export function ThemeBackground({ children }: { children: ReactElement }) {
  const theme = useSelector(getTheme);
  const background = useSelector(getBackground) || settings.darkBackgroundUrl;
  const isDark = isDarkTheme(theme);
  // The frame stands in the light theme too: without it a change of theme would build the screen anew.
  return (
    <View style={[styles.screen, isDark && styles.dark]}>
      {isDark && <Image source={background} cachePolicy="disk" accessibilityLabel="" style={styles.picture} />}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, overflow: 'hidden' },
  // White texts must be readable before the picture has come.
  dark: { backgroundColor: '#072f5b' },
  picture: { position: 'absolute', top: isIOS && isTablet ? -20 : 0, bottom: 0, width: '100%' },
});
