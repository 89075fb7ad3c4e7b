import { useCallback, useDeferredValue, useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { ImageButton, RoundField } from '../../../../base/components';
import { ScreenFrame } from '../../../../base/components/screens/barRoom';
import { useSolidStatusBar } from '../../../../base/components/screens/useSolidStatusBar';
import type { Id } from '../../../../base/types';
import { useTheme } from '../../../../contants/styles';
import { globalUiActions } from '../../../../session/actions';
import { ThreadSearchList } from './ThreadSearchList';

interface Props {
  onBack: () => void;
  /** A conversation was chosen; it has been started if it is a new one. */
  onPress?: (threadId: Id) => void;
  /** What stands at the end of each row. */
  renderEnd?: (threadId: Id) => ReactNode;
}

/** Finds groups and people by name. */
export function ThreadSearch({ onBack, onPress, renderEnd }: Props) {
  const theme = useTheme();
  const dispatch = useDispatch();
  const [searchKey, setSearchKey] = useState('');
  // Typing goes before looking through everyone and drawing them.
  const searched = useDeferredValue(searchKey);

  useSolidStatusBar();
  useEffect(() => void dispatch(globalUiActions.updateSearchKey(searched, 'searchMemberKey')), [dispatch, searched]);
  useEffect(() => () => void dispatch(globalUiActions.updateSearchKey('', 'searchMemberKey')), [dispatch]);

  const start = useCallback(
    (threadId: Id) => {
      dispatch({ type: 'START_CHAT_WITH_USER', payload: { threadId } });
      onPress?.(threadId);
    },
    [dispatch, onPress],
  );
  return (
    <ScreenFrame style={[styles.screen, { backgroundColor: theme.backGroundTab }]}>
      <View style={styles.bar}>
        <ImageButton icon="arrow-back" label="Quay lại" color={theme.titleColor} size={23} onPress={onBack} style={styles.back} />
        <RoundField autoFocus placeholder="Tìm kiếm" value={searchKey} onChangeText={setSearchKey} style={styles.field} />
      </View>
      <ThreadSearchList searchKey={searched} onPress={onPress && start} renderEnd={renderEnd} />
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  bar: { flexDirection: 'row', alignItems: 'center', paddingVertical: 8, paddingRight: 16 },
  back: { width: 52 },
  field: { flex: 1 },
});
