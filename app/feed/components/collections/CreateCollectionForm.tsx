import { StyleSheet, TextInput } from 'react-native';
import { useDispatch } from 'react-redux';
import { Dialog } from '../../../base/components/layers/Dialog';
import { fontSizes } from '../../../contants/styles';
import { familyOf } from '../../../contants/styles/faces';
import { createCollection } from '../../actions';

interface Props {
  name: string;
  onWrite: (name: string) => void;
  onClose: () => void;
}

/** Names a new collection of the user's own, and creates it. */
export function CreateCollectionForm({ name, onWrite, onClose }: Props) {
  const dispatch = useDispatch();
  const create = name
    ? () => {
        dispatch(createCollection(name));
        onWrite('');
      }
    : undefined;
  return (
    <Dialog
      title="Đặt tên cho bộ sưu tập"
      action="Xong"
      isHigh
      backdropOpacity={0.8}
      style={styles.dialog}
      styleTitle={styles.title}
      onConfirm={create}
      onClose={onClose}
    >
      <TextInput
        autoFocus
        autoCorrect
        enablesReturnKeyAutomatically
        accessibilityLabel="Tên bộ sưu tập"
        underlineColorAndroid="#000"
        value={name}
        onChangeText={onWrite}
        onSubmitEditing={() => {
          create?.();
          if (create) onClose();
        }}
        style={styles.field}
      />
    </Dialog>
  );
}

const styles = StyleSheet.create({
  dialog: { width: 300 },
  title: { fontSize: fontSizes.huge, textAlign: 'center' },
  field: {
    minHeight: 44, marginHorizontal: 20, color: '#000', fontFamily: familyOf('Roboto-Regular'), fontSize: 15,
    borderBottomWidth: 1, borderBottomColor: '#000', outlineStyle: 'none' as 'solid',
  },
});
