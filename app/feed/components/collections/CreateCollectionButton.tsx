import { useState, type ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { TextButton } from '../../../base/components';
import { CreateCollectionForm } from './CreateCollectionForm';

/** Stands at the end of a row that tells what it is for; a finger that meets the row is as good. */
export function CreateCollectionButton({ children }: { children: ReactNode }) {
  const [isOpen, setOpen] = useState(false);
  // A touch beside the form closes it.
  const [name, setName] = useState('');
  const open = () => setOpen(true);
  return (
    <>
      <Pressable accessible={false} tabIndex={-1} onPress={open} style={styles.row}>
        {children}
        <TextButton text="Tạo" hint="Tạo bộ sưu tập mới" fill="#e4e6eb" color="#000" onPress={open} />
      </Pressable>
      {isOpen && <CreateCollectionForm name={name} onWrite={setName} onClose={() => setOpen(false)} />}
    </>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, minHeight: 72, paddingVertical: 8, paddingHorizontal: 20 },
});
