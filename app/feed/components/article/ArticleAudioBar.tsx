import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText, ImageButton } from '../../../base/components';
import { useListening, type Listening } from '../../../base/components/useListening';
import type { PersistentMap } from '../../../base/types';
import { fontSizes } from '../../../contants/styles';
import { showAlert } from '../../../platform/alert';

const looks: Record<Listening, { text: string; icon: ComponentProps<typeof Ionicons>['name'] }> = {
  read: { text: 'Nghe bài viết', icon: 'play' },
  wait: { text: 'Đang tải', icon: 'pause' },
  reading: { text: 'Dừng', icon: 'pause' },
  stop: { text: 'Nghe tiếp', icon: 'play' },
  reload: { text: 'Nghe lại', icon: 'reload' },
};

/** Reads an article or an entry aloud, where somebody has spoken it. */
export function ArticleAudioBar({ entry }: { entry: PersistentMap | undefined }) {
  const audio: unknown = entry?.getIn(['data', 'audio']);
  const address = typeof audio === 'string' ? audio.trim() : '';
  return address ? <AudioBar key={address} address={address} /> : null;
}

function AudioBar({ address }: { address: string }) {
  const { status, open, press, replay } = useListening('reload', () => showAlert('Thông báo', 'Đã có lỗi khi đọc âm thanh'));
  const { text, icon } = looks[status];
  return (
    <View style={styles.bar}>
      <ImageButton icon={icon} label={text} size={28} color={RED} onPress={() => press(() => open(address))} />
      <AppText aria-hidden text={text} style={styles.text} />
      {(status === 'reading' || status === 'stop') && <ImageButton icon="reload" label="Nghe từ đầu" size={26} color={RED} onPress={replay} />}
    </View>
  );
}

const RED = '#FF3333';

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', gap: 12, height: 50, paddingHorizontal: 7, borderTopWidth: 1, borderTopColor: '#AAAAAA', backgroundColor: '#fff' },
  text: { flex: 1, fontSize: fontSizes.large, color: '#000' },
});
