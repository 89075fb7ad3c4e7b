import Ionicons from '@expo/vector-icons/Ionicons';
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import {
  CompactTime, EntryLoadingPlaceholder, MediumText, OnlineUserAvatar, useGetObject, UserFullName,
} from '../../base/components';
import { AttachmentFileList } from '../../base/components/files/AttachmentFileList';
import { EntryImageGrid } from '../../base/components/files/EntryImageGrid';
import { PersonLink } from '../../base/components/people/PersonLink';
import { serverIdOf } from '../../base/serverIds';
import type { Id, RootState } from '../../base/types';
import { fontSizes, useTheme } from '../../contants/styles';
import { getCompanyId, getEntryError, getMeId } from '../../session/selectors';
import { entryUiAction } from '../actions';
import { entrySelector, inFeedSelector, tagIdsSelector } from '../selectors';
import { AudienceIcon } from './audience/AudienceIcon';
import { useColumnWidth } from './column';
import { CardIcon } from './CardIcon';
import { ContentUnavailable } from './ContentUnavailable';
import { EntryContentView } from './EntryContentView';
import { EntryPlace } from './EntryPlace';
import { EntryTime } from './EntryTime';
import { GroupNameLink } from './GroupNameLink';
import { TagChip } from './TagChip';
import { useOpenEntry } from './useOpenEntry';

const MARGIN = 15;

export interface EntryCardProps {
  entryId: Id;
  /** The group or page that the entry stands in. */
  parentId?: Id | undefined;
  /** Lists show the beginning of long texts. */
  mode?: 'compact' | 'full';
  /** The user's feed names the group of each entry. */
  isInNewFeed?: boolean;
  /** Stands at the right end of the header: the entry's menu. */
  option?: ReactNode;
  colorTime?: string | undefined;
  /** Makes a link of the time. */
  onPressTime?: (() => void) | undefined;
  /** An article of a handbook has no tags. */
  camnang?: boolean | undefined;
  /** Leaves out who wrote it and when. Links bring it as a text. */
  hiddenEntryInfo?: boolean | string | undefined;
}

/** One entry. It asks for itself where only its id is known. */
export function EntryCard({ entryId: listedId, parentId, mode = 'compact', camnang = false, hiddenEntryInfo = false, ...header }: EntryCardProps) {
  // Rows hear of the server's id a moment after state has it. Without its record the card would close its menu.
  const entryId = serverIdOf(listedId);
  const { titleColor } = useTheme();
  const open = useOpenEntry(parentId ?? '', entryId);
  const width = useColumnWidth();
  const entry = useSelector((state: RootState) => entrySelector.get(state, entryId));
  const isUnavailable = useSelector((state: RootState) => getEntryError(state).includes(entryId));
  const isReport = useSelector((state: RootState) => entrySelector.isReport(state, entryId, parentId));
  const tagIds = useSelector((state: RootState) => tagIdsSelector.getItemIds(state, entryId));
  const data = entry?.get('data');
  useGetObject({ objectId: entryId, object: data, getAction: entryUiAction.getEntry, condition: { parentId } });
  if (!data) return isUnavailable ? <ContentUnavailable /> : <EntryLoadingPlaceholder />;

  const title = data.get('title');
  return (
    <View style={styles.card}>
      {(!hiddenEntryInfo || hiddenEntryInfo === 'false') && (
        <EntryHeader {...header} {...{ entryId, parentId, isReport }} userId={data.get('userId')} time={data.get('createdTime')} />
      )}
      <EntryPlace entryId={entryId} isLink={isReport} />
      {!camnang && !tagIds.isEmpty() && <View style={styles.tags}>{tagIds.toArray().map((id) => <TagChip key={id} id={id} />)}</View>}
      {Boolean(title) && <MediumText text={title} style={[styles.title, { color: titleColor }]} />}
      <EntryContentView entryId={entryId} mode={mode} width={width - 2 * MARGIN} onReadMore={open} />
      <EntryImageGrid parentId={entryId} width={width} style={styles.media} />
      <AttachmentFileList parentId={entryId} />
    </View>
  );
}

interface HeaderProps extends Pick<EntryCardProps, 'entryId' | 'parentId' | 'isInNewFeed' | 'option' | 'colorTime' | 'onPressTime'> {
  userId: Id;
  time: number;
  isReport: boolean;
}

function EntryHeader({ entryId, parentId, isInNewFeed = false, option, colorTime, onPressTime, userId, time, isReport }: HeaderProps) {
  const { titleColor, colorTimeEntry } = useTheme();
  const meId = useSelector(getMeId);
  const name = { fontSize: fontSizes.large, color: titleColor };
  const timeStyle = [styles.time, { color: colorTime ?? colorTimeEntry }];
  const timeLabel = <EntryTime entryId={entryId} Time={CompactTime} value={time} style={timeStyle} />;
  const reporter = useSelector((state: RootState) => entrySelector.getReporter(state, entryId));
  const feedType = useSelector((state: RootState) => inFeedSelector.getType(state, `${meId}_${getCompanyId(state)}`, entryId));
  return (
    <View style={styles.header}>
      {isReport ? <CardIcon name="person" /> : <PersonLink isPicture userId={userId}><OnlineUserAvatar userId={userId} showOnline={false} /></PersonLink>}
      <View style={styles.author}>
        <View style={styles.names}>
          {isReport ? (
            <MediumText text={reporter} numberOfLines={3} style={[styles.name, name]} />
          ) : (
            <PersonLink userId={userId} style={styles.name}><UserFullName userId={userId} numberOfLines={3} style={name} /></PersonLink>
          )}
          {isInNewFeed && parentId && parentId !== meId && (
            <>
              {feedType === 'entry' && <Ionicons name="caret-forward" size={15} color="#838383" aria-hidden />}
              <GroupNameLink groupId={parentId} />
            </>
          )}
        </View>
        <View style={styles.names}>
          {onPressTime ? (
            <Pressable accessibilityRole="link" accessibilityHint="Mở bài viết" hitSlop={6} onPress={onPressTime}>{timeLabel}</Pressable>
          ) : (
            timeLabel
          )}
          <AudienceIcon entryId={entryId} />
        </View>
      </View>
      {option && <View style={styles.option}>{option}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 8, paddingTop: 12, paddingBottom: 10, paddingHorizontal: MARGIN },
  header: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  author: { flex: 1, gap: 3 },
  names: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { flexShrink: 1 },
  time: { fontSize: 12 },
  // Its sign stands in line with the text below.
  option: { marginRight: -12 },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  media: { marginHorizontal: -MARGIN },
  title: { fontSize: 17, lineHeight: 23 },
});
