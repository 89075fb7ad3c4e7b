import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { BoldText } from '../../../base/components';
import { CovidBand } from '../../../base/components/screens/CovidBand';

/** A band across the top of a page. */
export const CovidHeader = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <CovidBand style={[styles.band, style]}>
    <BoldText text="Covid-19" accessibilityRole="header" style={styles.title} />
  </CovidBand>
);

const styles = StyleSheet.create({
  band: { zIndex: 1, width: '100%', height: 80, justifyContent: 'center' },
  title: { marginLeft: 20, fontSize: 30, color: '#fff' },
});
