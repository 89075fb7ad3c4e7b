import { StackActions } from '@react-navigation/native';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { BackHeader } from '../../../base/components/screens/BackHeader';
import { ScreenFrame } from '../../../base/components/screens/barRoom';
import { useSolidStatusBar } from '../../../base/components/screens/useSolidStatusBar';
import { ThemeContext, themePalettes } from '../../../contants/styles';
import type { AppNavigation } from '../../../shell/navigation/types';
import { PostEntryComposer } from './PostEntryComposer';

interface FrameProps {
  title: string;
  navigation: Pick<AppNavigation, 'goBack' | 'dispatch'>;
}

/** White in every theme, as the page is in which the text is written. */
export function ComposerFrame({ title, navigation, children }: FrameProps & { children: ReactNode }) {
  useSolidStatusBar();
  return (
    <ThemeContext value={themePalettes.light}>
      <ScreenFrame style={styles.screen}>
        <BackHeader navigationApp={navigation} text={title} styleHeader={styles.header} />
        {children}
      </ScreenFrame>
    </ThemeContext>
  );
}

export function ComposerScreen({ title, navigation, ...composer }: FrameProps & Omit<ComponentProps<typeof PostEntryComposer>, 'onPosted'>) {
  // Its text comes a moment after it was asked for. By then the screen may have been left, or lie below another.
  const close = () => navigation.dispatch(({ key }) => ({ ...StackActions.pop(), target: key }));
  return <ComposerFrame {...{ title, navigation }}><PostEntryComposer {...composer} onPosted={close} /></ComposerFrame>;
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: '#fff' }, header: { height: 56 } });
