import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { MediumText, TextButton } from '../../../base/components';
import { familyOf } from '../../../contants/styles/faces';
import { createCollection } from '../../actions';

/** Names a new collection of the user's own, and creates it. */
export function CreateCollectionForm({ onClose }: { onClose: () => void }) {
  const dispatch = useDispatch();
  const [name, setName] = useState('');
  const create = () => {
    if (!name) return;
    onClose();
    dispatch(createCollection(name));
  };
  return (
    <View style={styles.panel}>
      <MediumText accessibilityRole="header" text="Đặt tên cho bộ sưu tập" style={styles.title} />
      <TextInput
        autoFocus
        autoCorrect
        enablesReturnKeyAutomatically
        accessibilityLabel="Tên bộ sưu tập"
        underlineColorAndroid="#000"
        value={name}
        onChangeText={setName}
        onSubmitEditing={create}
        style={styles.field}
      />
      <View style={styles.actions}>
        <TextButton text="Hủy" color="#1e1e1e" onPress={onClose} />
        <TextButton text="Xong" color="#000" disabled={!name} onPress={create} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { width: 300, minHeight: 144, paddingTop: 16, paddingBottom: 4, borderRadius: 16, backgroundColor: '#fff' },
  title: { color: '#1e1e1e', fontSize: 20, textAlign: 'center' },
  field: {
    minHeight: 44, marginHorizontal: 16, marginTop: 8, color: '#000', fontFamily: familyOf('Roboto-Regular'), fontSize: 15,
    borderBottomWidth: 1, borderBottomColor: '#000', outlineStyle: 'none' as 'solid',
  },
  actions: { flexDirection: 'row', justifyContent: 'flex-end', paddingRight: 8 },
});
