import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { RoundField } from '../../../base/components/input/RoundField';
import { Dialog } from '../../../base/components/layers/Dialog';
import { safeAddress } from '../../../base/links';

interface Props {
  onAddLink: (address: string) => void;
  onClose: () => void;
}

/** Asks for an address; its "https://" may be left out. */
export function AddLink({ onAddLink, onClose }: Props) {
  const [text, setText] = useState('');
  const address = safeAddress(text);
  const add = address ? () => onAddLink(address) : undefined;
  return (
    <Dialog title="Chèn đường dẫn" action="Chèn" isHigh onConfirm={add} onClose={onClose}>
      <RoundField
        autoFocus
        placeholder="Địa chỉ trang web"
        keyboardType="url"
        autoCapitalize="none"
        autoCorrect={false}
        value={text}
        onChangeText={setText}
        onSubmitEditing={() => {
          add?.();
          if (add) onClose();
        }}
        style={styles.field}
      />
    </Dialog>
  );
}

const styles = StyleSheet.create({ field: { marginHorizontal: 16 } });
