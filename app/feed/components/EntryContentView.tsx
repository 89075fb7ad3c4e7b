import { useCallback, useEffect, useState } from 'react';
import { Pressable } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';
import { pageYOf } from '../../base/components/buttons/longPressMenu';
import { useBackOnline } from '../../base/components/useBackOnline';
import type { Id, RootState } from '../../base/types';
import { RichTextViewer } from '../../richText/components/viewer';
import { entryUiAction } from '../actions';
import { parseEntryContent } from '../parseContent';
import { entrySelector } from '../selectors';
import { CopyPopup } from './CopyPopup';

interface Props {
  entryId: Id;
  /** Lists show the beginning of long texts. */
  mode: 'compact' | 'full';
  /** The room that pictures in the text have. */
  width: number;
  onReadMore: () => void;
}

/** What an entry says. A long press offers to copy it. */
export function EntryContentView({ entryId, mode, width, onReadMore }: Props) {
  const dispatch = useDispatch();
  const [pressedAt, setPressedAt] = useState<number>();
  const entry = useSelector((state: RootState) => entrySelector.get(state, entryId));
  const hasDetail = entry?.get('data').get('hasDetail') === true;
  const isMissing = mode === 'full' && hasDetail && !entry?.get('data').get('detail');
  // Without it the beginning would pass for the whole.
  const askIfMissing = useCallback(() => {
    if (isMissing) dispatch(entryUiAction.getDetail(entryId, undefined, { fetchRetry: 3 }));
  }, [dispatch, entryId, isMissing]);
  useEffect(askIfMissing, [askIfMissing]);
  useBackOnline(askIfMissing);

  if (!entry) return null;
  return (
    <>
      <Pressable
        accessible={false}
        tabIndex={-1}
        onPress={mode === 'compact' ? onReadMore : undefined}
        onLongPress={(event) => setPressedAt(pageYOf(event) ?? 0)}
        style={{ cursor: 'auto' }}
      >
        <RichTextViewer {...parseEntryContent(entry)} {...{ hasDetail, mode }} widthContainer={width} onMode={onReadMore} />
      </Pressable>
      {pressedAt !== undefined && <CopyPopup entryId={entryId} pressedAt={pressedAt} onClose={() => setPressedAt(undefined)} />}
    </>
  );
}
