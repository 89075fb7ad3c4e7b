import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { AppText } from '../../../base/components';
import type { Id, RootState } from '../../../base/types';
import { fontSizes, tolm_black } from '../../../contants/styles';
import { collectionSelector } from '../../selectors';
import { Touchable } from '../Touchable';

interface LabelProps {
  icon: ComponentProps<typeof Ionicons>['name'];
  title: string | undefined;
  caption: string;
}

/** What stands in every row of the picker. */
export const CollectionLabel = ({ icon, title, caption }: LabelProps) => (
  <>
    <Ionicons name={icon} size={40} color="#216fdb" aria-hidden />
    <View style={styles.texts}>
      <AppText text={title} numberOfLines={2} style={styles.title} />
      <AppText text={caption} style={styles.caption} />
    </View>
  </>
);

interface Props {
  collectionId: Id;
  onPress: (collectionId: Id) => void;
}

export function CollectionPickerRow({ collectionId, onPress }: Props) {
  const name = useSelector((state: RootState) => collectionSelector.getCollectionName(state, collectionId));
  return (
    <Touchable accessibilityLabel={name} onPress={() => onPress(collectionId)} style={styles.row}>
      <CollectionLabel icon="bookmark" title={name} caption="Chỉ mình tôi" />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, minHeight: 64, paddingVertical: 8, paddingHorizontal: 20 },
  texts: { flex: 1, gap: 2 },
  title: { color: tolm_black, fontSize: fontSizes.huge },
  caption: { color: '#65676b', fontSize: 15 },
});
