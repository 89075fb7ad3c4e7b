import { useSelector, useDispatch } from 'react-redux';
import { generateUUID } from '../../base/generateUUID';
import type { RootState } from '../../base/types';
import { anncAction } from '../../feed/actions';
import { groupSelectors } from '../../organisation/selectors';
import { showAlert } from '../../platform/layers/alert';
import type { ScreenProps } from '../../shell/navigation/types';
import { ComposerScreen } from './composer/ComposerScreen';
import type { WrittenEntry } from './composer/PostEntryComposer';

const tellModeration = () => showAlert('Thông báo', 'Góp ý thành công! Góp ý của bạn đang chờ kiểm duyệt. Cảm ơn bạn đã góp ý');

/** Writes an entry for a group. */
export function AddGroupEntryScreen({ navigation, route }: ScreenProps<'AddGroupEntryContainer'>) {
  const { groupId, showUser, kiemduyet, images } = route.params;
  const dispatch = useDispatch();
  const groupName = useSelector((state: RootState) => groupSelectors.getGroupName(state, groupId));
  const entryTypes = useSelector((state: RootState) => groupSelectors.getGroupEntryType(state, groupId));
  const [entryType] = entryTypes ?? [];
  const post = (entry: WrittenEntry) =>
    dispatch(anncAction.postAnnc(groupId, { offlineId: generateUUID(), ...entry }, kiemduyet ? tellModeration : undefined));
  return (
    <ComposerScreen title="Đăng lên nhóm" navigation={navigation} parentId={groupId} {...{ groupName, entryType, showUser, images }} onPost={post} />
  );
}
