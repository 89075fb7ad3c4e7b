import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import type { Id, RootState } from '../../../base/types';
import { HiddenEntryNotice } from '../../../feed/components/HiddenEntryNotice';
import { entryKinds } from '../../../feed/entryKinds';
import { entrySelector } from '../../../feed/selectors';
import { FacilityCard } from './cards/FacilityCard';
import { LessonCard } from './cards/LessonCard';
import { NewspaperCard } from './cards/NewspaperCard';
import { UrgentEntry } from './cards/UrgentEntry';

interface Props {
  entryId: Id;
  groupId: Id;
  /** Kind of the list, and the entry's place in it. */
  type: string;
  entryIndex: number;
}

/** One entry on the strip over a map. Points of the map are entries as well. */
export function EntryMapItem({ entryId, groupId, type, entryIndex }: Props) {
  const isHidden = useSelector((state: RootState) => entrySelector.isHide(state, entryId));
  const kind = useSelector((state: RootState) => entrySelector.getObjectType(state, entryId));
  if (isHidden) return <HiddenEntryNotice parentId={groupId} entryId={entryId} />;
  switch (kind) {
    case entryKinds.notice: return <UrgentEntry {...{ entryId, groupId, type, entryIndex }} />;
    case entryKinds.lesson: return <LessonCard entryId={entryId} />;
    case entryKinds.newspaper: return <NewspaperCard entryId={entryId} />;
    default: return <View style={styles.facility}><FacilityCard entryId={entryId} /></View>;
  }
}

const styles = StyleSheet.create({ facility: { flexDirection: 'row', maxWidth: '100%', marginTop: 20, marginBottom: 10 } });
