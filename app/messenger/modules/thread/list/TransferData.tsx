import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';
import { DataTransferIcon, ImageButton } from '../../../../base/components';
import type { Id } from '../../../../base/types';
import { getMeId } from '../../../../session/selectors';
import { directThreadId } from '../../../ids';

/** Opens the user's thread with themselves, which the list leaves out. */
export function TransferData({ onPress }: { onPress: (threadId: Id) => void }) {
  const meId = useSelector(getMeId);
  return (
    <ImageButton label="Chuyển dữ liệu giữa các thiết bị" onPress={() => onPress(directThreadId(meId))} style={styles.button}>
      <DataTransferIcon />
    </ImageButton>
  );
}

const styles = StyleSheet.create({
  button: { width: 48, height: 48, marginLeft: 20, borderRadius: 24, backgroundColor: '#e8eaf6' },
});
