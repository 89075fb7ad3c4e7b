import { StackActions } from '@react-navigation/native';
import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { BackHeader } from '../../../base/components/BackHeader';
import { ScreenFrame } from '../../../base/components/barRoom';
import { useSolidStatusBar } from '../../../base/components/useSolidStatusBar';
import { ThemeContext, themePalettes } from '../../../contants/styles';
import type { AppNavigation } from '../../../shell/navigation/types';
import { PostEntryComposer } from './PostEntryComposer';

interface Props extends Omit<ComponentProps<typeof PostEntryComposer>, 'onPosted'> {
  title: string;
  navigation: Pick<AppNavigation, 'goBack' | 'dispatch'>;
}

/** White in every theme, as the page is in which the text is written. */
export function ComposerScreen({ title, navigation, ...composer }: Props) {
  useSolidStatusBar();
  // Its text comes a moment after it was asked for. By then the screen may have been left, or lie below another.
  const close = () => navigation.dispatch(({ key }) => ({ ...StackActions.pop(), target: key }));
  return (
    <ThemeContext value={themePalettes.light}>
      <ScreenFrame style={styles.screen}>
        <BackHeader navigationApp={navigation} text={title} styleHeader={styles.header} />
        <PostEntryComposer {...composer} onPosted={close} />
      </ScreenFrame>
    </ThemeContext>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: '#fff' }, header: { height: 56 } });
