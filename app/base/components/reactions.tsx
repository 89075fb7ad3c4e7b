import type { StyleProp, ViewStyle } from 'react-native';
import type { Id } from '../types';

interface PickerProps {
  parentId: Id;
  meId: Id;
  isMessage?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Closes the menu that holds the picker. */
  onHideMenuMess?: () => void;
}

interface SummaryProps {
  messageId: Id;
  stylePostion?: StyleProp<ViewStyle>;
}

// Reactions are not part of the program yet; nothing stands where they will.
export const ReactionPicker = (_props: PickerProps) => null;
export const MessageReactionSummary = (_props: SummaryProps) => null;
