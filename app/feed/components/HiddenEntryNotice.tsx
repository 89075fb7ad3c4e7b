import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { AppText, TextButton } from '../../base/components';
import type { Id } from '../../base/types';
import { useTheme } from '../../contants/styles';
import { entryUi } from '../actions';

interface Props {
  parentId: Id;
  entryId: Id;
}

/** Stands where an entry was that the user has hidden. */
export function HiddenEntryNotice({ parentId, entryId }: Props) {
  const dispatch = useDispatch();
  const { titleColor, colorTextReadMore, borderBottomColorEntry } = useTheme();
  return (
    <View style={[styles.row, { borderBottomColor: borderBottomColorEntry }]}>
      <AppText text="Bài viết này hiện bị ẩn khỏi bảng tin của bạn. " style={[styles.text, { color: titleColor }]} />
      <TextButton text="Hoàn tác" color={colorTextReadMore} onPress={() => dispatch(entryUi.hide(parentId, entryId, true))} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingLeft: 15, paddingVertical: 6, borderBottomWidth: 5 },
  text: { flex: 1 },
});
