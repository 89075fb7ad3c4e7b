import Ionicons from '@expo/vector-icons/Ionicons';
import type { StyleProp, TextStyle } from 'react-native';
import { tolm_default_icon } from '../../../contants/styles';

/** Marks the user's own thread, through which they pass things from one device to another. */
export const DataTransferIcon = ({ style }: { style?: StyleProp<TextStyle> }) => (
  <Ionicons name="swap-horizontal" size={48} color={tolm_default_icon} style={style} aria-hidden />
);
