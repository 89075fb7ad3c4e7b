import { StyleSheet } from 'react-native';
import { input_gray } from '../../../contants/styles';

export const formColors = { blue: '#0f67b8', quiet: '#E5E3E4', icon: '#5f6368', hint: '#6b7075', place: '#F35369' };

/** Wider windows leave room beside a form. */
export const FORM_WIDTH = 640;
export const FORM_PADDING = 15;

/** What the rows of all forms have in common. */
export const formStyles = StyleSheet.create({
  row: { minHeight: 45, marginBottom: 15, borderWidth: 1, borderColor: input_gray, borderRadius: 12, backgroundColor: '#fff', boxShadow: '0 1px 3px #0000001f' },
});
