import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { Id, RootState } from '../../base/types';
import { RichTextViewer } from '../../richText/components/viewer';
import { entryUiAction } from '../actions';
import { parseEntryContent } from '../parseContent';
import { entrySelector } from '../selectors';

interface Props {
  entryId: Id;
  /** Lists show the beginning of long texts. */
  mode: 'compact' | 'full';
  /** The room that pictures in the text have. */
  width: number;
  onReadMore: () => void;
}

/** What an entry says. */
export function EntryContentView({ entryId, mode, width, onReadMore }: Props) {
  const dispatch = useDispatch();
  const entry = useSelector((state: RootState) => entrySelector.get(state, entryId));
  const hasDetail = entry?.get('data').get('hasDetail') === true;
  const isMissing = mode === 'full' && hasDetail && !entry?.get('data').get('detail');
  useEffect(() => {
    if (isMissing) dispatch(entryUiAction.getDetail(entryId));
  }, [dispatch, entryId, isMissing]);

  if (!entry) return null;
  return <RichTextViewer {...parseEntryContent(entry)} {...{ hasDetail, mode }} widthContainer={width} onMode={onReadMore} />;
}
