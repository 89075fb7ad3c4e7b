import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { BottomSheet } from '../../../../base/components/layers/BottomSheet';
import type { Id, RootState } from '../../../../base/types';
import { uiAppActions } from '../../../actions';
import { getColorThread } from '../../../selectors';
import { ThreadColorCell } from './ThreadColorCell';
import { threadColors } from './threadColors';

const TITLE = 'Chọn màu cuộc trò chuyện';

/** Chooses the colour of one conversation. */
export function ThreadColorPicker({ threadId, onClose }: { threadId: Id; onClose: () => void }) {
  const dispatch = useDispatch();
  const colorThread = useSelector((state: RootState) => getColorThread(state, threadId));
  const choose = (color: string) => {
    dispatch(uiAppActions.ui.updateColorThread(threadId, color));
    onClose();
  };
  return (
    <BottomSheet isTitled label={TITLE} onClose={onClose}>
      <View accessibilityRole="radiogroup" accessibilityLabel={TITLE} style={styles.colors}>
        {threadColors.map(({ color, name }) => (
          <ThreadColorCell key={color} color={color} name={name} check={color === colorThread} chooseColor={choose} />
        ))}
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({ colors: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: 8 } });
