import type { OrderedSet } from 'immutable';
import { StyleSheet, View } from 'react-native';
import type { Id } from '../../../base/types';
import { CollectionLabel, CollectionPickerRow } from './CollectionPickerRow';
import { CreateCollectionButton } from './CreateCollectionButton';

interface Props {
  collectionIds: OrderedSet<Id>;
  onPress: (collectionId: Id) => void;
}

export const CollectionPickerList = ({ collectionIds, onPress }: Props) => (
  <>
    <View style={styles.create}>
      <CollectionLabel icon="add-circle" title="Thêm vào bộ sưu tập mới" caption="Tạo bộ sưu tập riêng tư mới" />
      <CreateCollectionButton />
    </View>
    {collectionIds.toArray().map((id) => <CollectionPickerRow key={id} collectionId={id} onPress={onPress} />)}
  </>
);

const styles = StyleSheet.create({
  create: { flexDirection: 'row', alignItems: 'center', gap: 14, minHeight: 72, paddingVertical: 8, paddingHorizontal: 20 },
});
