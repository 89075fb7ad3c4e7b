import { useCallback, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import type { Id, RootState } from '../../../../base/types';
import { onBackKey } from '../../../../platform/app';
import { uiAppActions } from '../../../actions';
import { getStatusPress } from '../../../selectors';
import { CancelTarget } from './CancelTarget';
import { ProgressPill } from './ProgressPill';
import { isRecordingTo } from './recording';
import { RecordingHintBar } from './RecordingHintBar';
import { useIsCancelling } from './useIsCancelling';

/** Stands between a conversation and its input, and rises over both while a voice message is recorded. */
export function RecordingOverlay({ appId }: { appId: Id }) {
  return useSelector((state: RootState) => isRecordingTo(state, appId)) ? <Recording /> : null;
}

function Recording() {
  const dispatch = useDispatch();
  const isHeld = useSelector(getStatusPress);
  const isClose = useIsCancelling();
  // The record button sees it, and lets go of what it has.
  const cancel = useCallback(() => {
    dispatch(uiAppActions.ui.updateHoldStatus(false));
    return true;
  }, [dispatch]);
  useEffect(() => onBackKey(cancel), [cancel]);
  return (
    <View style={styles.place}>
      <RecordingHintBar isClose={isClose} isHeld={isHeld} />
      <ProgressPill isClose={isClose} />
      <CancelTarget isClose={isClose} onPress={cancel} />
    </View>
  );
}

const styles = StyleSheet.create({ place: { height: 0, zIndex: 1 } });
