import { useDispatch, useSelector } from 'react-redux';
import type { Id, RootState } from '../../../base/types';
import { getMeId } from '../../../session/selectors';
import { saveUiAction } from '../../actions';
import { SHEET_REQUESTS } from '../../collectionConstants';
import { hasCollectionSelector } from '../../selectors';
import { SaveToCollectionSheet } from './SaveToCollectionSheet';

interface Props {
  /** What is to be saved. */
  idSave: Id;
  /** What a menu has last asked for; the sheet shows only when that was the sheet. */
  keyModalCollection: string | undefined;
  onCloseModalCollection: () => void;
}

/** Puts something that was saved into one of the user's further collections. */
export function SaveToCollectionModal({ idSave, keyModalCollection = '', onCloseModalCollection }: Props) {
  const dispatch = useDispatch();
  const collectionIds = useSelector((state: RootState) => hasCollectionSelector.getCollectionIdOther(state, getMeId(state), idSave));
  if (!SHEET_REQUESTS.includes(keyModalCollection)) return null;
  const save = (collectionId: Id) => dispatch(saveUiAction.save(collectionId, idSave));
  return <SaveToCollectionSheet {...{ collectionIds, onCloseModalCollection }} onPressAddCollection={save} />;
}
