import Ionicons from '@expo/vector-icons/Ionicons';
import { useNavigation } from '@react-navigation/native';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { AppText, EntryLoadingPlaceholder, MediumText, useGetObject } from '../../../base/components';
import { AttachmentFileList } from '../../../base/components/files/AttachmentFileList';
import { EntryImageGrid } from '../../../base/components/files/EntryImageGrid';
import { VoicePlayer } from '../../../base/components/voice/VoicePlayer';
import type { Id, PersistentMap, RootState } from '../../../base/types';
import { fontSizes, useTheme } from '../../../contants/styles';
import { entryUiAction } from '../../../feed/actions';
import { useColumnWidth } from '../../../feed/components/column';
import { ContentUnavailable } from '../../../feed/components/ContentUnavailable';
import { EntryContentView } from '../../../feed/components/EntryContentView';
import { useOpenEntry } from '../../../feed/components/useOpenEntry';
import { entrySelector } from '../../../feed/selectors';
import { getEntryError } from '../../../session/selectors';
import type { AppNavigation } from '../../../shell/navigation/types';
import { CardHeader } from './cards/CardHeader';

const MARGIN = 15;

interface Props {
  entryId: Id;
  /** The group. */
  parentId: Id;
}

/** What a citizen has to say to the authorities: who, where, and what it looks like there. */
export function FeedbackEntryCard({ entryId, parentId }: Props) {
  const { colorReport } = useTheme();
  const open = useOpenEntry(parentId, entryId);
  const width = useColumnWidth();
  const entry = useSelector((state: RootState) => entrySelector.get(state, entryId));
  const extend = useSelector((state: RootState) => entrySelector.getExtend(state, entryId)) || undefined;
  const isUnavailable = useSelector((state: RootState) => getEntryError(state).includes(entryId));
  const data = entry?.get('data');
  useGetObject({ objectId: entryId, object: data, getAction: entryUiAction.getEntry, condition: { parentId } });
  if (!data) return isUnavailable ? <ContentUnavailable /> : <EntryLoadingPlaceholder />;

  const audio: unknown = (data as unknown as PersistentMap).get('audio');
  const title = data.get('title');
  return (
    <View style={styles.card}>
      <CardHeader icon="person" title={textOf(extend, 'userName')} color={colorReport} note="Góp ý công dân. " time={data.get('createdTime')} />
      {typeof audio === 'string' && audio !== '' && <VoicePlayer url={audio} idAudioPlayer={entryId} color="#3266cd" shape={styles.audio} />}
      <ReportPlace extend={extend} />
      {Boolean(title) && <MediumText text={title} style={[styles.title, { color: colorReport }]} />}
      <EntryContentView
        entryId={entryId}
        mode="compact"
        width={width - 2 * MARGIN}
        onReadMore={open}
      />
      <EntryImageGrid parentId={entryId} width={width} style={styles.media} />
      <AttachmentFileList parentId={entryId} />
    </View>
  );
}

/** Outside data may hold anything. */
const textOf = (extend: PersistentMap | undefined, field: string) => {
  const value: unknown = extend?.get(field);
  return typeof value === 'string' ? value : '';
};

/** Where it is. A press shows it on the map. */
function ReportPlace({ extend }: { extend: PersistentMap | undefined }) {
  const navigation = useNavigation<AppNavigation>();
  const { titleColor, colorPlaceLink } = useTheme();
  const address = textOf(extend, 'address');
  if (!address || address === '0, 0') return null;
  // Spelt as all clients write it.
  const [latitude, longitude] = [extend?.get('latitude'), extend?.get('longtitude')].map((degrees) => Number(degrees) || 0) as [number, number];
  const isKnown = latitude !== 0 || longitude !== 0;
  const color = isKnown ? colorPlaceLink : titleColor;
  return (
    <Pressable
      accessibilityRole={isKnown ? 'link' : 'text'}
      disabled={!isKnown}
      onPress={() => navigation.navigate('GoogleMap', { address: { address, latitude, longitude } })}
      style={({ pressed }) => [styles.place, pressed && styles.pressed]}
    >
      <AppText text="Địa điểm :" style={[styles.small, styles.label, { color: titleColor }]} />
      <AppText text={address} style={[styles.small, styles.address, { color }, isKnown && styles.link]} />
      {isKnown && <Ionicons name="location-outline" size={16} color={color} aria-hidden />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, paddingTop: 12, paddingBottom: 10, paddingHorizontal: MARGIN },
  audio: { margin: 0, borderRadius: 12 },
  // Easy to hit, and still close to what stands around it.
  place: { flexDirection: 'row', gap: 5, marginVertical: -13, paddingVertical: 13 },
  pressed: { opacity: 0.6 },
  small: { fontSize: fontSizes.small },
  label: { flexShrink: 0 },
  // However long a word is.
  address: { flexShrink: 1, minWidth: 0 },
  link: { textDecorationLine: 'underline' },
  title: { fontSize: 17, lineHeight: 23 },
  media: { marginHorizontal: -MARGIN },
});
