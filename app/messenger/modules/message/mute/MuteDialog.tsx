import { useState } from 'react';
import { ScrollView, StatusBar, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';
import { MediumText, ModalWrapper, TextButton } from '../../../../base/components';
import type { Id } from '../../../../base/types';
import { fontSizes, tolm_black } from '../../../../contants/styles';
import { timeTurnOffUi } from '../../../actions';
import { MuteDurationRow } from './MuteDurationRow';
import { countTimeTurnOffNotifi, muteDurations, type MuteDuration } from './muteTimes';

interface Props {
  threadId: Id;
  /** Whether the dialog is shown. */
  statusNotify: boolean;
  hideTurnOffNotify: () => void;
}

/** Asks for how long a conversation is to be silent. */
export const MuteDialog = ({ threadId, statusNotify, hideTurnOffNotify }: Props) => (
  <ModalWrapper
    mode="center"
    label="Tắt thông báo cuộc trò chuyện này"
    isVisible={statusNotify}
    onBackdropPress={hideTurnOffNotify}
    onBackButtonPress={hideTurnOffNotify}
  >
    <Durations threadId={threadId} onClose={hideTurnOffNotify} />
  </ModalWrapper>
);

function Durations({ threadId, onClose }: { threadId: Id; onClose: () => void }) {
  const dispatch = useDispatch();
  const [timePicker, setTimePicker] = useState<MuteDuration>();
  const mute = () => {
    const until = countTimeTurnOffNotifi(timePicker);
    if (!until) return;
    dispatch(timeTurnOffUi.add(threadId, until));
    onClose();
  };
  return (
    <View style={styles.dialog}>
      <StatusBar backgroundColor="#000" barStyle="light-content" />
      <MediumText accessibilityRole="header" text="Tắt thông báo cuộc trò chuyện này" style={styles.title} />
      <ScrollView accessibilityRole="radiogroup" style={styles.rows}>
        {muteDurations.map((item) => (
          <MuteDurationRow key={item.id} item={item} check={item === timePicker} onChooseTimePicker={setTimePicker} />
        ))}
      </ScrollView>
      <View style={styles.buttons}>
        <TextButton text="Hủy" color="#616161" onPress={onClose} />
        <TextButton text="Đồng ý" disabled={!timePicker} onPress={mute} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  dialog: { width: '88%', maxWidth: 380, maxHeight: '92%', borderRadius: 16, overflow: 'hidden', backgroundColor: '#fff' },
  title: { padding: 20, paddingBottom: 16, fontSize: fontSizes.large, color: tolm_black },
  rows: { flexShrink: 1, flexGrow: 0, borderTopWidth: StyleSheet.hairlineWidth, borderColor: '#d0d3d9' },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 8, padding: 8 },
});
