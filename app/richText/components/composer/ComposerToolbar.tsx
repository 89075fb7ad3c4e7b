import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AppText } from '../../../base/components/texts/AppText';
import { fontSizes } from '../../../contants/styles';
import { INTERNAL_EDITION, nameApp } from '../../../settings/editions';
import { BlockStyleButtons, InlineStyleButtons } from './styleButtons';
import { ToolButton, ToolIcon } from './ToolButton';
import type { EditorTools } from './tools';
import type { Insert } from './inserts';

export type ComposerKeyboard = 'StyleEntryKeyboard' | 'EmojiEntryKeyboard';

interface Props {
  tools: EditorTools;
  inserts: Insert[];
  keyboard: ComposerKeyboard | undefined;
  /** Shows one of our keyboards, or puts it away. */
  onToggle: (keyboard: ComposerKeyboard) => void;
}

const hasKeyboards = nameApp === INTERNAL_EDITION;

/** What can be done with the text, above the keyboard. */
export function ComposerToolbar({ tools, inserts, keyboard, onToggle }: Props) {
  const row = useRef<ScrollView>(null);
  const isStyling = keyboard === 'StyleEntryKeyboard';
  const toggle = (name: ComposerKeyboard) => {
    row.current?.scrollTo({ x: 0, animated: false });
    onToggle(name);
  };
  return (
    <View accessibilityRole="toolbar" accessibilityLabel="Định dạng" style={styles.bar}>
      <ScrollView ref={row} horizontal showsHorizontalScrollIndicator={false} keyboardShouldPersistTaps="always">
        <InlineStyleButtons {...tools} />
        {!isStyling && (
          <>
            <BlockStyleButtons {...tools} />
            {hasKeyboards && (
              <ToolButton label="Biểu tượng cảm xúc" isOn={keyboard === 'EmojiEntryKeyboard'} onPress={() => toggle('EmojiEntryKeyboard')}>
                <AppText text="😁" style={styles.emoji} />
              </ToolButton>
            )}
            {inserts.map(({ icon, color, label, run }) => (
              <ToolButton key={label} label={label} onPress={run}>
                <ToolIcon name={icon} size={25} color={color} />
              </ToolButton>
            ))}
          </>
        )}
      </ScrollView>
      {hasKeyboards && (
        <View style={styles.toggle}>
          <ToolButton label={isStyling ? 'Đóng bảng định dạng' : 'Mở bảng định dạng'} onPress={() => toggle('StyleEntryKeyboard')}>
            <ToolIcon name={isStyling ? 'menu-down' : 'menu-up'} size={29} />
          </ToolButton>
        </View>
      )}
    </View>
  );
}

const LINE = { borderColor: '#c4c7cc' };
const styles = StyleSheet.create({
  bar: { ...LINE, flexDirection: 'row', borderTopWidth: StyleSheet.hairlineWidth, borderBottomWidth: StyleSheet.hairlineWidth, backgroundColor: '#fff' },
  emoji: { color: '#000', fontSize: fontSizes.huge },
  toggle: { ...LINE, borderLeftWidth: StyleSheet.hairlineWidth },
});
