import { useState, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { ImageButton } from '../../../../base/components';
import { tolm_blue, tolm_red } from '../../../../contants/styles';
import { QuestionList } from './QuestionList';
import { useSpokenQuestion } from './useSpokenQuestion';

interface Props {
  /** Asks for the text input in this panel's place. */
  changeState: () => void;
  onSend: (question: string) => void;
  /** Whether to listen as soon as the panel is shown. */
  isSwitch: boolean;
}

/** Asks the question assistant by voice, or with a question from a list. */
export function MessagePost({ changeState, onSend, isSwitch }: Props) {
  const [modalVisible, setModalVisible] = useState(false);
  const { isListening, toggle } = useSpokenQuestion(onSend, isSwitch);
  return (
    <View style={styles.panel}>
      <RoundButton icon="chatbubble-ellipses" label="Nhập câu hỏi" onPress={changeState} />
      <RoundButton icon={isListening ? 'mic' : 'mic-outline'} label={isListening ? 'Dừng nghe' : 'Hỏi bằng giọng nói'} isActive={isListening} onPress={toggle} />
      <RoundButton icon="help" label="Chọn câu hỏi" onPress={() => setModalVisible(true)} />
      <QuestionList isVisible={modalVisible} onHide={() => setModalVisible(false)} onChoose={onSend} />
    </View>
  );
}

type RoundButtonProps = Pick<ComponentProps<typeof ImageButton>, 'icon' | 'label' | 'onPress'> & { isActive?: boolean };

const RoundButton = ({ isActive = false, ...rest }: RoundButtonProps) => (
  <ImageButton {...rest} size={28} color={isActive ? '#fff' : tolm_blue} style={[styles.button, isActive && styles.active]} />
);

const styles = StyleSheet.create({
  panel: { flexDirection: 'row', justifyContent: 'space-evenly', paddingVertical: 8 },
  button: { width: 60, height: 60, borderRadius: 30, backgroundColor: '#fff', boxShadow: '0 2px 8px #0003' },
  active: { backgroundColor: tolm_red },
});
