import { useMemo, useState } from 'react';
import { useSelector } from 'react-redux';
import { makeGetAttachmentByParentId } from '../../../files/selectors';
import type { Id, RootState } from '../../types';
import { readFile } from './files';

/** The files of an entry, a comment or a message, in the order that their sender gave them. */
export function useAttachedFiles(parentId: Id) {
  const [getAttached] = useState(makeGetAttachmentByParentId);
  const attached = useSelector((state: RootState) => getAttached(state, parentId));
  return useMemo(() => [...attached].flatMap(([id, record]) => readFile(id, record) ?? []), [attached]);
}
