import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { fontSizes, useTheme } from '../../../contants/styles';
import { getColorTheme } from '../../../session/selectors';
import { TextButton } from '../buttons/TextButton';
import { AppText } from '../texts/AppText';
import { useBackOnline } from '../useBackOnline';

interface Props {
  text: string;
  button?: string;
  /** It is all that the screen shows. */
  isScreen?: boolean;
  /** Where the text doesn't lie on the theme's own ground. */
  textColor?: string;
  onRetry: () => void;
  /** Leaves the screen that it stands on. */
  onBack?: (() => void) | undefined;
}

/** Stands in place of what could not be had. It is asked for again at a press, and as soon as the network is back. */
export function NotLoaded({ text, button = 'Thử lại', isScreen = false, textColor, onRetry, onBack }: Props) {
  const { colorTextInfo, backGroundTab } = useTheme();
  const color = useSelector(getColorTheme);
  useBackOnline(onRetry);
  return (
    <View style={[styles.place, isScreen && [styles.screen, { backgroundColor: backGroundTab }]]}>
      <AppText text={text} style={[styles.text, { color: textColor ?? colorTextInfo }]} />
      <TextButton text={button} fill={color} onPress={onRetry} />
      {onBack && <TextButton text="Quay lại" color={color} onPress={onBack} />}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { alignItems: 'center', gap: 20, padding: 40 },
  screen: { flex: 1, justifyContent: 'center' },
  text: { fontSize: fontSizes.large, textAlign: 'center' },
});
