import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { TitledScreen } from '../../base/components/screens/TitledScreen';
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
  const { backGroundHeaderApp } = useTheme();
  const isDark = isDarkTheme(useSelector(getTheme));
  const surface = isDark ? backGroundHeaderApp : color;
  return (
    <TitledScreen isFlat surface={surface} navigationApp={navigation} text={title} colorText="#fff" hasShadow={isLight && !isDark}>
      <View style={[styles.content, isFilled && { backgroundColor: surface }]}>{children}</View>
    </TitledScreen>
  );
}

const styles = StyleSheet.create({ content: { flex: 1 } });
