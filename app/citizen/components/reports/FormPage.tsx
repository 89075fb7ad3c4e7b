import { ScrollView, StyleSheet, View } from 'react-native';
import type { ReactNode } from 'react';
import { TextButton } from '../../../base/components';
import { KeyboardAccessory } from '../../../base/components/richText';
import { tolm_black } from '../../../contants/styles';
import { FORM_PADDING, FORM_WIDTH, formColors } from './formStyles';

interface Props {
  children: ReactNode;
  action: string;
  /** Whether everything is there that is needed. */
  isReady: boolean;
  onSend: () => void;
}

/** A form above the button that sends it, which stays in sight. */
export const FormPage = ({ children, action, isReady, onSend }: Props) => (
  <View style={styles.page}>
    <ScrollView keyboardShouldPersistTaps="handled" style={styles.scroll} contentContainerStyle={styles.form}>
      {children}
    </ScrollView>
    <KeyboardAccessory height={0}>
      <View style={styles.bar}>
        <TextButton
          text={action}
          fill={isReady ? formColors.blue : formColors.quiet}
          color={isReady ? '#fff' : tolm_black}
          onPress={onSend}
          style={styles.button}
        />
      </View>
    </KeyboardAccessory>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  // Whatever is missing in a low window, the button keeps its height.
  scroll: { flexBasis: 0 },
  form: { width: '100%', maxWidth: FORM_WIDTH, alignSelf: 'center', padding: FORM_PADDING, paddingBottom: 24 },
  bar: { paddingHorizontal: FORM_PADDING, paddingVertical: 10, backgroundColor: '#fff', boxShadow: '0 -1px 4px #0000001f' },
  button: { width: '100%', maxWidth: FORM_WIDTH - 2 * FORM_PADDING, alignSelf: 'center', minHeight: 48, borderRadius: 10 },
});
