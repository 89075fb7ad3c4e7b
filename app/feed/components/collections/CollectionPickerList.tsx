import type { OrderedSet } from 'immutable';
import type { Id } from '../../../base/types';
import { CollectionLabel, CollectionPickerRow } from './CollectionPickerRow';
import { CreateCollectionButton } from './CreateCollectionButton';

interface Props {
  collectionIds: OrderedSet<Id>;
  onPress: (collectionId: Id) => void;
}

export const CollectionPickerList = ({ collectionIds, onPress }: Props) => (
  <>
    <CreateCollectionButton>
      <CollectionLabel icon="add-circle" title="Thêm vào bộ sưu tập mới" caption="Tạo bộ sưu tập riêng tư mới" />
    </CreateCollectionButton>
    {collectionIds.toArray().map((id) => <CollectionPickerRow key={id} collectionId={id} onPress={onPress} />)}
  </>
);
