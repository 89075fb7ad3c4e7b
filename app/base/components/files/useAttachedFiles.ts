import { useMemo } from 'react';
import { shallowEqual, useSelector } from 'react-redux';
import { listSliceSelectors } from '../../edgeState';
import { objectSelectors } from '../../objectState';
import { bindSelectors } from '../../reducer';
import { stateKeys } from '../../stateKeys';
import type { Id, RootState } from '../../types';
import { readFile } from './files';

const lists = bindSelectors(listSliceSelectors, [stateKeys.HasAttachment]);
const records = bindSelectors(objectSelectors, [stateKeys.Attachment]);

/** The files of an entry, a comment or a message, in the order that their sender gave them. */
export function useAttachedFiles(parentId: Id) {
  const ids = useSelector((state: RootState) => lists.getItemIds(state, parentId));
  const attached = useSelector((state: RootState) => ids.toArray().map((id) => records.get(state, id)), shallowEqual);
  return useMemo(() => ids.toArray().flatMap((id, index) => readFile(id, attached[index]) ?? []), [ids, attached]);
}
