import Ionicons from '@expo/vector-icons/Ionicons';
import { ActivityIndicator, Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { MediumText } from '../../../base/components';
import { useBackKey } from '../../../base/components/useBackKey';
import { fontSizes, useTheme } from '../../../contants/styles';
import { isIOS } from '../../../platform/app';
import { getHeadingColor } from '../../../session/selectors';

interface Props {
  /** The phone's back key does the same. */
  onBack: () => void;
  onOk?: () => void;
  displayBackButton?: boolean;
  displayOkButton?: boolean;
  title?: string;
  /** The choice is being carried out. */
  isBusy?: boolean;
}

/** The title bar of a screen whose choice is confirmed. */
export function ConfirmHeader({ onBack, onOk, displayBackButton = true, displayOkButton = true, title = '', isBusy = false }: Props) {
  const { backGroundHeaderApp } = useTheme();
  const color = useSelector(getHeadingColor);
  const back = useBackKey(onBack);
  return (
    <View style={[styles.bar, { backgroundColor: backGroundHeaderApp }]}>
      {displayBackButton && (
        <Pressable accessibilityRole="button" accessibilityLabel="Quay lại" onPress={back} style={({ pressed }) => [styles.back, pressed && styles.pressed]}>
          <Ionicons name={isIOS ? 'chevron-back' : 'arrow-back'} size={23} color={color} />
        </Pressable>
      )}
      <MediumText text={title} accessibilityRole="header" numberOfLines={1} style={[styles.title, { color }]} />
      {displayOkButton && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="OK"
          aria-busy={isBusy}
          disabled={isBusy}
          onPress={onOk}
          style={({ pressed }) => [styles.ok, pressed && styles.pressed]}
        >
          {isBusy ? <ActivityIndicator color={color} /> : <MediumText text="OK" style={[styles.okText, { color }]} />}
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { zIndex: 1, flexDirection: 'row', alignItems: 'center', height: 56 },
  back: { height: '100%', justifyContent: 'center', paddingHorizontal: 20 },
  title: { flex: 1, marginLeft: 10, fontSize: fontSizes.huge },
  ok: { height: '100%', minWidth: 64, justifyContent: 'center', alignItems: 'center', paddingHorizontal: 15 },
  okText: { fontSize: fontSizes.huge },
  pressed: { opacity: 0.5 },
});
