import { useState } from 'react';
import { useSelector } from 'react-redux';
import { TabbedPages } from '../../base/components';
import type { Id, RootState } from '../../base/types';
import { useTheme } from '../../contants/styles';
import { tagSelector } from '../../feed/selectors';
import { getHeadingColor } from '../../session/selectors';
import { tagIdsSelector } from '../selectors';
import { GroupEntryList } from './GroupEntryList';

interface Props {
  groupId: Id;
  /** What a notification told of: its tab comes first into sight. */
  entryId: Id | undefined;
}

/** One tab for each tag of a group, with the entries that stand under it. */
export function GroupTagTabs({ groupId, entryId }: Props) {
  const { colorFonText, backGroundHeaderApp } = useTheme();
  const color = useSelector(getHeadingColor);
  const tags = useSelector((state: RootState) => tagSelector.getTags(state, groupId));
  const entryTags = useSelector((state: RootState) => tagIdsSelector.getItemIds(state, entryId ?? ''));
  const [chosen, setChosen] = useState<number>();
  const index = Math.min(chosen ?? Math.max(0, tags.findIndex((tag) => entryTags.has(tag.get('id')))), tags.size - 1);
  if (tags.isEmpty()) return null;
  return (
    <TabbedPages
      tabs={tags.toArray().map((tag) => ({ key: tag.get('id'), title: tag.get('name') }))}
      index={index}
      onChange={setChosen}
      renderPage={(tagId) => <GroupEntryList groupId={groupId} tagId={tagId} />}
      color={color}
      labelColor={colorFonText}
      barStyle={{ backgroundColor: backGroundHeaderApp, boxShadow: '0 1px 3px #0002' }}
    />
  );
}
