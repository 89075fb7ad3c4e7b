import type { Ref } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View, type StyleProp, type ViewStyle } from 'react-native';
import { reactionTypes } from '../../../feed/reactionTypes';
import type { Id } from '../../types';
import { toggled } from '../buttons/toggled';
import { nameOfReaction } from './faces';
import { ReactionDrawing } from './ReactionDrawing';
import { useReaction } from './useReaction';

const { thankul: _onlyReceived, ...offered } = reactionTypes;
/** The codes that can be chosen, from left to right. */
export const offeredCodes = Object.values(offered);

interface Props {
  parentId: Id;
  header?: Record<string, string> | undefined;
  /** On a message, choosing the same again takes it back. */
  isMessage?: boolean;
  /** The code that a finger is on. */
  pointed?: number | undefined;
  ref?: Ref<View>;
  style?: StyleProp<ViewStyle>;
  /** Closes what holds the picker. */
  onHideMenuMess: () => void;
}

/** A row of faces to answer something with. */
export function ReactionPicker({ parentId, header, isMessage = false, pointed, ref, style, onHideMenuMess }: Props) {
  const [mine, react] = useReaction(parentId, header);
  const { width } = useWindowDimensions();
  const choose = (code: number) => {
    react(isMessage && code === mine ? 0 : code);
    onHideMenuMess();
  };
  return (
    <View ref={ref} accessibilityLabel="Chọn cảm xúc" role="group" style={[styles.row, style]}>
      {offeredCodes.map((code) => (
        <Pressable
          key={code}
          accessibilityRole="button"
          accessibilityLabel={nameOfReaction(code)}
          {...toggled(code === mine)}
          onPress={() => choose(code)}
          style={({ pressed }) => [styles.face, code === mine && styles.mine, (pressed || code === pointed) && styles.pointed]}
        >
          <ReactionDrawing code={code} size={Math.min(30, width / 8)} />
        </Pressable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row', flexShrink: 1, paddingHorizontal: 12, paddingVertical: 5, borderRadius: 50, backgroundColor: '#fff',
    boxShadow: '2px 2px 20px #0006',
  },
  face: { width: 48, height: 48, flexShrink: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 24 },
  mine: { backgroundColor: '#e4e9f5' },
  pointed: { transform: [{ translateY: -8 }, { scale: 1.4 }] },
});
