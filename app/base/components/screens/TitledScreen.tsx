import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { useSelector } from 'react-redux';
import { useTheme } from '../../../contants/styles';
import { getHeadingColor } from '../../../session/selectors';
import { BackHeader } from './BackHeader';
import { ThemeBackground } from './ThemeBackground';

interface Props extends ComponentProps<typeof BackHeader> {
  /** Colour behind the title, where it isn't the theme's. */
  surface?: string;
  /** The same for all that is below it. */
  ground?: string;
  /** The title throws no shadow on what is below it. */
  isFlat?: boolean;
  children: ReactNode;
}

/** A screen on the company's picture or the theme's own ground, below its title. */
export function TitledScreen({ surface, ground, isFlat = false, children, ...header }: Props) {
  const { backGroundColor, backGroundHeaderApp } = useTheme();
  const color = useSelector(getHeadingColor);
  return (
    <View style={[styles.screen, { backgroundColor: ground ?? backGroundColor }]}>
      <ThemeBackground>
        <View style={styles.screen}>
          <SafeAreaView edges={['top']} style={[!isFlat && styles.above, { backgroundColor: surface ?? backGroundHeaderApp }]}>
            <BackHeader colorText={color} {...header} />
          </SafeAreaView>
          {children}
        </View>
      </ThemeBackground>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  above: { zIndex: 1, boxShadow: '0 1px 4px #0002' },
});
