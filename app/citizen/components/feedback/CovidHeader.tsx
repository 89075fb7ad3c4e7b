import { Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { BoldText } from '../../../base/components';
import { covidHeaderPicture } from '../../../contants/styles';

/** A band across the top of a page. */
export const CovidHeader = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.band, style]}>
    <Image source={covidHeaderPicture} resizeMode="cover" accessibilityLabel="" style={styles.picture} />
    <BoldText text="Covid-19" accessibilityRole="header" style={styles.title} />
  </View>
);

const styles = StyleSheet.create({
  // The colour is that of the picture's left edge, which wide windows go on from.
  band: { zIndex: 1, width: '100%', height: 80, justifyContent: 'center', overflow: 'hidden', backgroundColor: '#9c2436' },
  picture: { position: 'absolute', right: 0, width: 400, height: '100%' },
  title: { marginLeft: 20, fontSize: 30, color: '#fff' },
});
