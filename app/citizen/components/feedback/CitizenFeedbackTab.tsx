import { useState, type ComponentProps } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { groupIdGopY } from '../../../settings/editions';
import { CitizenFeedbackScreen } from './CitizenFeedbackScreen';
import { CovidHeader } from './CovidHeader';

const BAND = 80;

type Props = Pick<ComponentProps<typeof CitizenFeedbackScreen>, 'showHeader' | 'firstUse' | 'callbackUse'>;

/** What citizens report in this edition, as a host's tab: below a band that gives way to who scrolls down. */
export function CitizenFeedbackTab({ showHeader = true, ...firstUse }: Props) {
  const [scrolled] = useState(() => new Animated.Value(0));
  const [shift] = useState(() => Animated.multiply(Animated.diffClamp(scrolled, 0, BAND), -1));
  const band = showHeader && { animationTab: (offset: number) => scrolled.setValue(Math.max(0, offset)), paddingTop: BAND };
  return (
    <View style={[styles.page, showHeader && styles.aboveTabs]}>
      <CitizenFeedbackScreen {...firstUse} {...band} groupId={groupIdGopY} showHeader={false} showMap={false} />
      {showHeader && <Animated.View style={[styles.band, { transform: [{ translateY: shift }] }]}><CovidHeader /></Animated.View>}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  aboveTabs: { marginBottom: 66 },
  band: { position: 'absolute', top: 0, left: 0, right: 0 },
});
