import { StackActions } from '@react-navigation/native';
import { useEffect } from 'react';
import { useSelector } from 'react-redux';
import { uiStateSelector } from '../../feed/selectors';
import type { TreeRef } from './NavigationTree';

/** Whichever menu asks to edit an entry: it opens in the composer, over what is shown. */
export function useEditedEntry(tree: TreeRef) {
  const parentId = useSelector(uiStateSelector.getParentIdEdit);
  const entryId = useSelector(uiStateSelector.getEntryIdEdit);
  useEffect(() => {
    if (entryId) tree.current?.dispatch(StackActions.push('EditEntry', { parentId, entryId }));
  }, [entryId, parentId, tree]);
}
