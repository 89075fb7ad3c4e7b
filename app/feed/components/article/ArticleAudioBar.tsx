import Ionicons from '@expo/vector-icons/Ionicons';
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AppText, ImageButton } from '../../../base/components';
import { AboveBar, BarRoom } from '../../../base/components/screens/barRoom';
import { useListening, type Listening } from '../../../base/components/voice/useListening';
import type { PersistentMap } from '../../../base/types';
import { fontSizes, useTheme } from '../../../contants/styles';
import { showAlert } from '../../../platform/layers/alert';
import { COLUMN } from '../column';

const looks: Record<Listening, { text: string; icon: ComponentProps<typeof Ionicons>['name'] }> = {
  read: { text: 'Nghe bài viết', icon: 'play' },
  wait: { text: 'Đang tải', icon: 'pause' },
  reading: { text: 'Dừng', icon: 'pause' },
  stop: { text: 'Nghe tiếp', icon: 'play' },
  reload: { text: 'Nghe lại', icon: 'reload' },
};

interface Props {
  entry: PersistentMap | undefined;
}

/** Reads an article or an entry aloud, where somebody has spoken it. */
export function ArticleAudioBar({ entry }: Props) {
  const address = addressOf(entry);
  return address ? <AudioBar key={address} address={address} /> : null;
}

/** For what stands above that bar. */
export const AboveAudioBar = ({ entry, children }: Props & { children: ReactNode }) => (
  <AboveBar isAbove={addressOf(entry) !== ''} height={HEIGHT}>{children}</AboveBar>
);

function addressOf(entry: PersistentMap | undefined) {
  const audio: unknown = entry?.getIn(['data', 'audio']);
  return typeof audio === 'string' ? audio.trim() : '';
}

function AudioBar({ address }: { address: string }) {
  const { status, open, press, replay } = useListening('reload', () => showAlert('Thông báo', 'Đã có lỗi khi đọc âm thanh'));
  const { backGroundTab, titleColor } = useTheme();
  const { text, icon } = looks[status];
  return (
    <View style={[styles.bar, { backgroundColor: backGroundTab }]}>
      <View style={styles.row}>
        <ImageButton icon={icon} label={text} size={28} color={RED} onPress={() => press(() => open(address))} />
        <AppText aria-hidden text={text} style={[styles.text, { color: titleColor }]} />
        {(status === 'reading' || status === 'stop') && <ImageButton icon="reload" label="Nghe từ đầu" size={26} color={RED} onPress={replay} />}
      </View>
      <BarRoom />
    </View>
  );
}

const HEIGHT = 50;
const RED = '#FF3333';

const styles = StyleSheet.create({
  bar: { borderTopWidth: 1, borderTopColor: '#AAAAAA' },
  row: { height: HEIGHT - 1, flexDirection: 'row', alignItems: 'center', gap: 12, width: '100%', maxWidth: COLUMN, alignSelf: 'center', paddingHorizontal: 7 },
  text: { flex: 1, fontSize: fontSizes.large },
});
