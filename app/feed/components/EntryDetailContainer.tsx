import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { ThemeBackground } from '../../base/components';
import { ScreenFrame, ScrollPage } from '../../base/components/screens/barRoom';
import type { Id } from '../../base/types';
import { useTheme } from '../../contants/styles';
import { entryUiAction } from '../actions';
import { COLUMN } from './column';
import { EntryCard } from './EntryCard';

/** An entry in full, without what people say about it. */
export function EntryDetailContainer({ entryId, groupId }: { entryId: Id; groupId: Id }) {
  const dispatch = useDispatch();
  const { backGroundTab } = useTheme();
  useEffect(() => void dispatch(entryUiAction.getEntry(entryId, { parentId: groupId })), [dispatch, entryId, groupId]);
  return (
    <ScreenFrame style={[styles.screen, { backgroundColor: backGroundTab }]}>
      <ThemeBackground>
        <ScrollPage keyboardShouldPersistTaps="always" contentContainerStyle={styles.column}>
          <EntryCard mode="full" entryId={entryId} parentId={groupId} />
        </ScrollPage>
      </ThemeBackground>
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  column: { width: '100%', maxWidth: COLUMN, alignSelf: 'center' },
});
