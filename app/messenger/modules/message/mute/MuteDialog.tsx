import { useState } from 'react';
import { ScrollView, StatusBar, StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';
import { Dialog } from '../../../../base/components/layers/Dialog';
import type { Id } from '../../../../base/types';
import { timeTurnOffUi } from '../../../actions';
import { MuteDurationRow } from './MuteDurationRow';
import { countTimeTurnOffNotifi, muteDurations, type MuteDuration } from './muteTimes';

interface Props {
  threadId: Id;
  onClose: () => void;
}

/** Asks for how long a conversation is to be silent. */
export function MuteDialog({ threadId, onClose }: Props) {
  const dispatch = useDispatch();
  const [timePicker, setTimePicker] = useState<MuteDuration>();
  const mute = timePicker && (() => dispatch(timeTurnOffUi.add(threadId, countTimeTurnOffNotifi(timePicker))));
  return (
    <Dialog title="Tắt thông báo cuộc trò chuyện này" action="Đồng ý" onConfirm={mute} onClose={onClose}>
      <StatusBar backgroundColor="#000" barStyle="light-content" />
      <ScrollView accessibilityRole="radiogroup" style={styles.rows}>
        {muteDurations.map((item) => (
          <MuteDurationRow key={item.id} item={item} check={item === timePicker} onChooseTimePicker={setTimePicker} />
        ))}
      </ScrollView>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  rows: { flexShrink: 1, flexGrow: 0, borderTopWidth: StyleSheet.hairlineWidth, borderColor: '#d0d3d9' },
});
