import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { EntryLoadingPlaceholder, MediumText, useGetObject } from '../../../base/components';
import { AttachmentFileList } from '../../../base/components/files/AttachmentFileList';
import { EntryImageGrid } from '../../../base/components/files/EntryImageGrid';
import { VoicePlayer } from '../../../base/components/voice/VoicePlayer';
import { webAddress } from '../../../base/links';
import type { Id, PersistentMap, RootState } from '../../../base/types';
import { useTheme } from '../../../contants/styles';
import { entryUiAction } from '../../../feed/actions';
import { useColumnWidth } from '../../../feed/components/column';
import { ContentUnavailable } from '../../../feed/components/ContentUnavailable';
import { EntryContentView } from '../../../feed/components/EntryContentView';
import { EntryPlace } from '../../../feed/components/EntryPlace';
import { useOpenEntry } from '../../../feed/components/useOpenEntry';
import { entrySelector } from '../../../feed/selectors';
import { getEntryError } from '../../../session/selectors';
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
  const reporter = useSelector((state: RootState) => entrySelector.getReporter(state, entryId));
  const isPlaceKnown = useSelector((state: RootState) => entrySelector.getAddress(state, entryId) !== '0, 0');
  const isUnavailable = useSelector((state: RootState) => getEntryError(state).includes(entryId));
  const data = entry?.get('data');
  useGetObject({ objectId: entryId, object: data, getAction: entryUiAction.getEntry, condition: { parentId } });
  if (!data) return isUnavailable ? <ContentUnavailable /> : <EntryLoadingPlaceholder />;

  const audio = webAddress((data as unknown as PersistentMap).get('audio'));
  const title = data.get('title');
  return (
    <View style={styles.card}>
      <CardHeader icon="person" title={reporter} color={colorReport} note="Góp ý công dân. " entryId={entryId} time={data.get('createdTime')} />
      {audio && <VoicePlayer url={audio} idAudioPlayer={entryId} color="#3266cd" shape={styles.audio} />}
      {isPlaceKnown && <EntryPlace entryId={entryId} isLink />}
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

const styles = StyleSheet.create({
  card: { gap: 8, paddingTop: 12, paddingBottom: 10, paddingHorizontal: MARGIN },
  audio: { margin: 0, borderRadius: 12 },
  title: { fontSize: 17, lineHeight: 23 },
  media: { marginHorizontal: -MARGIN },
});
