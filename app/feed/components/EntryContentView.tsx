import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { AppText, TextButton } from '../../base/components';
import type { Id, RootState } from '../../base/types';
import { fontSizes, useTheme } from '../../contants/styles';
import { entryUiAction } from '../actions';
import { entrySelector } from '../selectors';

interface Props {
  entryId: Id;
  /** Lists show the beginning of long texts. */
  mode: 'compact' | 'full';
  onReadMore: () => void;
}

/** What an entry says. */
export function EntryContentView({ entryId, mode, onReadMore }: Props) {
  const dispatch = useDispatch();
  const { titleColor, colorTextReadMore } = useTheme();
  const data = useSelector((state: RootState) => entrySelector.get(state, entryId))?.get('data');
  const hasDetail = data?.get('hasDetail') === true;
  const detail = data?.get('detail');
  const isMissing = mode === 'full' && hasDetail && !detail;
  useEffect(() => {
    if (isMissing) dispatch(entryUiAction.getDetail(entryId));
  }, [dispatch, entryId, isMissing]);

  const text = (mode === 'full' && hasDetail && detail) || data?.get('content');
  if (!text) return null;
  return (
    <View>
      <AppText text={text} style={[styles.text, { color: titleColor }]} />
      {mode === 'compact' && hasDetail && <TextButton text="Xem thêm" color={colorTextReadMore} onPress={onReadMore} style={styles.more} />}
    </View>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: fontSizes.large, lineHeight: 23 },
  more: { alignSelf: 'flex-start', marginLeft: -16 },
});
