import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { AppText } from '../../base/components';
import type { Id, RootState } from '../../base/types';
import { fontSizes, useTheme } from '../../contants/styles';
import { tagSelector } from '../selectors';

/** The name of a tag. */
export function TagChip({ id }: { id: Id }) {
  const { backGroundBtnTag, colorTextBtn } = useTheme();
  const name = useSelector((state: RootState) => tagSelector.getField(state, id, 'name')) as string | undefined;
  if (!name) return null;
  return (
    <View style={[styles.chip, { backgroundColor: backGroundBtnTag }]}>
      <AppText numberOfLines={1} text={name} style={[styles.name, { color: colorTextBtn }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  chip: { maxWidth: '100%', paddingHorizontal: 12, paddingVertical: 4, borderRadius: 20 },
  name: { fontSize: fontSizes.time },
});
