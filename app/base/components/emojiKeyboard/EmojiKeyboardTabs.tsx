import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useBackKey } from '../screens/useBackKey';
import { EmojiCategoryTabs } from './EmojiCategoryTabs';

interface EmojiKeyboardTabsProps {
  onPress: (emoji: string) => void;
  /** True once the keyboard is shown; false when the back key asks to close it. */
  onUpdateStatusKeyboard?: (isShown: boolean) => void;
}

/** The emoji keyboard of all inputs. */
export function EmojiKeyboardTabs({ onPress, onUpdateStatusKeyboard }: EmojiKeyboardTabsProps) {
  const [width, setWidth] = useState(0);
  const tellShown = useEffectEvent(() => onUpdateStatusKeyboard?.(true));
  useEffect(() => tellShown(), []);
  useBackKey(() => onUpdateStatusKeyboard?.(false));
  return (
    <View style={styles.keyboard} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {/* Another width moves all pages: it begins anew with the first one. */}
      {width > 0 && <EmojiCategoryTabs key={width} width={width} onPress={onPress} />}
    </View>
  );
}

const styles = StyleSheet.create({ keyboard: { flex: 1, backgroundColor: '#fff' } });
