import { memo } from 'react';
import { useSelector } from 'react-redux';
import { memberOf } from '../../base/memberOf';
import type { Id, RootState } from '../../base/types';
import { useTheme } from '../../contants/styles';
import { groupSelectors } from '../../organisation/selectors';
import { plainContent } from '../parseContent';
import { entrySelector, tagSelector } from '../selectors';
import { NewsRow } from './NewsRow';
import { getEntryThumbnail } from './thumbnail';
import { useOpenEntry } from './useOpenEntry';

const KIND_COLORS: Record<string, string | undefined> = { urgen: '#f42d54', notify: '#0068b3' };

interface Props {
  entryId: Id;
  groupId?: Id;
  tagId?: Id;
  /** Kind of the news. */
  type?: string | undefined;
  /** An article of a handbook, headed by its tag. */
  camnang?: boolean | undefined;
  hiddenEntryInfo?: boolean | string | undefined;
  notSignIn?: boolean;
}

/** A piece of news in a list of entries. */
export const NewsListItem = memo(function NewsListItem({ entryId, groupId = '', tagId = '', type = '', camnang, hiddenEntryInfo, notSignIn }: Props) {
  const { titleColor, colorTimeEntry } = useTheme();
  const entry = useSelector((state: RootState) => entrySelector.get(state, entryId));
  const extend = useSelector((state: RootState) => entrySelector.getExtend(state, entryId));
  const groupName = useSelector((state: RootState) =>
    camnang ? (tagSelector.getField(state, tagId, 'name') as string | undefined) : groupSelectors.getGroupName(state, groupId),
  );
  const open = useOpenEntry(groupId, entryId, {
    groupName, type, camnang, notSignIn, hiddenEntryInfo: hiddenEntryInfo ? String(hiddenEntryInfo) : undefined,
  });
  if (!entry) return null;

  const data = entry.get('data');
  return (
    <NewsRow
      picture={getEntryThumbnail(entry)}
      title={data.get('title') || plainContent(entry)}
      origin={extend && extend.get('locate')}
      entryId={entryId}
      time={data.get('createdTime')}
      color={titleColor}
      noteColor={memberOf(KIND_COLORS, type) ?? colorTimeEntry}
      onPress={open}
    />
  );
});
