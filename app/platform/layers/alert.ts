import { Alert } from 'react-native';

export interface AlertButton {
  text: string;
  /** "cancel" is also what closing the alert without an answer does. */
  style?: 'default' | 'cancel' | 'destructive';
  onPress?: () => void;
}

/** Shows a question or a notice over everything. Without buttons there is one to close it. */
export const showAlert = (title: string, message?: string, buttons?: AlertButton[]) =>
  Alert.alert(title, message, buttons, { cancelable: true, onDismiss: cancelOf(buttons) });

const cancelOf = (buttons?: AlertButton[]) => buttons?.find(({ style }) => style === 'cancel')?.onPress;
